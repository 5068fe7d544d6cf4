/** Named one by one, a phone turns its own format into one of them; for `image/*` it would send what we can't show. */
export const pictureTypes = 'image/jpeg,image/png,image/webp,image/gif,image/avif'
