export { fileAddress as fileLink, type FileCollection, type FileMeta, type StoredFile } from '@/records'
export { uploadFile } from './uploadFile'
export { useUpload } from './useUpload'
export { default as FilePicker } from './filePicker.vue'
