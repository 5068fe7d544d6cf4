/** Each keeps the still image of an item's own video with the item, so that lists needn't look for it again. */
export interface VideoMethods {
  'exercise.updateThumbnail'(exerciseId: string): void
  'recipes.updateThumbnail'(recipeId: string): void
  'videoSession.updateThumbnail'(videoSessionId: string): void
}
