import { createApp } from 'vue'
import App from '@/shell/app.vue'
import { router } from '@/shell/router'
import { start } from '@/shell/start'
import '@/shell/theme/index.scss'

await start(router)
createApp(App).use(router).mount('#app')
