/*
 * Tells whether clients see the catalogue's recipes, as a whole or one by one, and switches this
 * on the server. The state is read from the professional's own record at each call and nothing is
 * kept here; a change goes through a server call first and is then confirmed with a short message.
 */
import { isCatalogueShown, isHiddenFromClients } from '@/records/nutrition'
import { ownProfessional } from '@/shell/account/account'
import { showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

/** True when this recipe of the catalogue is hidden from the team's clients. */
export const quelvoRecipeVisibilityFunc = (recipeId: string) =>
  isHiddenFromClients(ownProfessional(), recipeId)

export const showRecipesQuelvo = () => isCatalogueShown(ownProfessional())

export async function showCatalogue(show: boolean): Promise<void> {
  // Awaited before the message, so a failed call rejects and no success is announced.
  await qvCall('changeQuelvoRecipesVisibility', show)
  if (show) tell(t('library.nutrition.recipes.NOWVISIBLE'), t('library.nutrition.recipes.CLIENTSVIEW'))
  else tell(t('library.nutrition.recipes.NOWHIDE'), t('library.nutrition.recipes.CLIENTSHIDE'))
}

export async function turnRecipe(recipeId: string): Promise<void> {
  // Read before the call, which sends only the id and not the wanted state. Read afterwards, the
  // record could already hold the new state and the messages would be swapped.
  const wasHidden = quelvoRecipeVisibilityFunc(recipeId)
  await qvCall('changeSingleQuelvoRecipesVisibility', recipeId)
  if (wasHidden)
    tell(t('library.nutrition.recipes.VISIBLERECIPE'), t('library.nutrition.recipes.VISIBLEDESCRIPTION'))
  else tell(t('library.nutrition.recipes.HIDERECIPE'), t('library.nutrition.recipes.HIDEDESCRIPTION'))
}

function tell(title: string, text: string): void {
  showDone(title, text, 2500)
}
