import { createApp } from 'vue'
import '@/shell/theme/index.scss'
import App from '@/shell/app.vue'
import { idle } from '@/shell/waiting/idle'
import { textsReady } from '@/shell/language'
import { router } from '@/shell/pages/router'
import { start } from '@/shell/start'
import { patiently } from '@/shell/waiting/patiently'

// `main` is a function because an `await` at the top of any module would make the build split the start into forty
// files.
async function main(): Promise<void> {
  await start(router)
  createApp(App).use(router).mount('#app')
  await router.isReady().finally(() => document.querySelector('#starting')!.remove())

  // The page is on view now. The rest is loaded once the browser is idle.
  void patiently(textsReady)
  await idle()
  const { afterStart } = await patiently(() => import('./afterStart'))
  afterStart()
}

void main()
