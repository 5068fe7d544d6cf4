export interface TagUse {
  type: 'subscriptionPlans' | 'addons' | 'communityGroups'
  count: number
}

export interface TagMethods {
  /** Refused when there is a tag of that name. */
  createNewTag(tag: { _tagName: string }): void
  /** What else than clients still uses the tag. */
  allItemsTags(tag: { _tagName: string }): TagUse[]
  /** Takes it off the clients, too. */
  deleteClientTags(tag: { _tagId: string }): void
}

export interface TagPublications {
  /** The tags by which the caller's team groups its clients. */
  clientTags(): void
  /** The number of clients who carry each tag, under the tag's id. */
  clientsCountByTags(): void
}
