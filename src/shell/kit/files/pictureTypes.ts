/**
 * The types are listed one by one, because a phone then converts its own picture format into one of them. With
 * `image/*` it would send a format that browsers can't show.
 */
export const pictureTypes = 'image/jpeg,image/png,image/webp,image/gif,image/avif'
