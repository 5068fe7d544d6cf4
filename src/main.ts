import { createApp } from 'vue'
import App from '@/shell/app.vue'
import { router } from '@/shell/router'
import { start } from '@/shell/start'

await start()
createApp(App).use(router).mount('#app')
