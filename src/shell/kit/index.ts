export {
  answerTo,
  confirmed,
  quelvoSwal,
  showMessage,
  showDone,
  showDoneAndWait,
  showAlertAndWait,
  titleAbout,
  type AlertFormField,
} from './alerts/alert'
export { confirmedDeletion } from './alerts/deletion'
export { copyText } from './text/copyText'
export { openDialog } from './dialogs/dialogs'
export {
  forgetUnsaved,
  goBackHere,
  mayLeave,
  reloadWouldLose,
  staysOnBack,
  wouldLose,
} from './dialogs/leaving'
export { useStepBack } from './dialogs/layer'
export { answerOtherWindows, othersWouldLose } from './dialogs/otherWindows'
export { openImageViewer, useImageViewer } from './dialogs/imageViewer'
export { callWhileLoading, startLoading, stopLoading } from './alerts/loading'
export { reasonText } from './alerts/reasonText'
export { sanitised } from './text/sanitised'
export { takeBackToast, toast, toastFailure } from './alerts/toasts'

export { useAction, type Action } from './forms/useAction'
export { tellSaved, useSaving } from './forms/useSaving'
export type { Choice, FieldProps } from './forms/field'
export {
  setLeaveQuestion,
  confirmedLoss,
  neverAsksBeforeLeaving,
  asksBeforeLeaving,
  keepsDraftOverReload,
  useUnsaved,
} from './forms/useUnsaved'
export { default as ActionButton } from './forms/actionButton.vue'
export { default as ActionForm } from './forms/actionForm.vue'
export { default as CheckField } from './forms/checkField.vue'
export { default as ChoiceField } from './forms/choiceField.vue'
export { default as FieldFrame } from './forms/fieldFrame.vue'
export { default as FieldRow } from './forms/fieldRow.vue'
export { default as FilterDrawer } from './forms/filterDrawer.vue'
export { default as FormDialog } from './forms/formDialog.vue'
export { default as InlineForm } from './forms/inlineForm.vue'
export { default as MoneyField } from './forms/moneyField.vue'
export { default as NumberField } from './forms/numberField.vue'
export { useChoice } from './forms/field'
export { judgeNumber, withoutUnit } from './forms/typedNumber'
export { pressOver } from './forms/pressOver'
export { default as SelectField } from './forms/selectField.vue'
export { default as SwitchField } from './forms/switchField.vue'
export { default as TextArea } from './forms/textArea.vue'
export { default as TextField } from './forms/textField.vue'

export { allOf } from './asking/allOf'
export { toastFailuresOf } from './asking/toastFailuresOf'
export { useQuestion, type QuestionState } from './asking/useQuestion'
export { usePagedQuestion } from './asking/usePagedQuestion'
export { default as Loaded } from './asking/loaded.vue'

export { asksToResume, openWithDraft, type ResumeQuestion } from './drafts/asksToResume'
export { asksWhoseCounts, type ClashWords } from './drafts/asksWhoseCounts'
export { defineDrafts, type Drafts } from './drafts/drafts'
export { editPart } from './drafts/editPart'
export { useDraft, type Draft } from './drafts/useDraft'
export { addDraft, useSettled } from './drafts/settling'
export { updateOrAdd } from './drafts/updateOrAdd'
export { default as DraftNotice } from './drafts/draftNotice.vue'

export { default as Carousel } from './frames/carousel.vue'
export { default as PageHeading } from './frames/pageHeading.vue'
export { pageTop } from './frames/pageTop'
export { default as PageTabs } from './frames/pageTabs.vue'
export { default as SectionCard } from './frames/sectionCard.vue'
export { default as Tabs } from './frames/tabs.vue'

export { default as Alert } from './alerts/alertBanner.vue'
export { default as Avatar } from './marks/avatar.vue'
export { default as AutocompleteInput } from './inputs/autocompleteInput.vue'
export { default as ChipSelect, type Chip } from './inputs/chipSelect.vue'
export { isBroken } from './marks/brokenPictures'
export { default as ColourDot } from './marks/colourDot.vue'
export { default as DateField } from './days/dateField.vue'
export { default as DateRangeField } from './days/dateRangeField.vue'
export { default as DayRange } from './days/dayRange.vue'
export { default as DayPicker } from './days/dayPicker.vue'
export { default as ZoneNote } from './days/zoneNote.vue'
export { default as DialogFrame } from './dialogs/dialogFrame.vue'
export { default as DialogHost } from './dialogs/dialogHost.vue'
export { default as Dropdown, type MenuEntry } from './menus/dropdown.vue'
export { default as DurationInput } from './inputs/durationInput.vue'
export { default as EmptyState } from './marks/emptyState.vue'
export { default as Icon, type IconName } from './marks/icon.vue'
export { default as IconButton } from './marks/iconButton.vue'
export { default as MarkupText } from './text/markupText.vue'
export { default as MultiLineBox } from './text/multiLineBox.vue'
export { default as HelpMark } from './menus/helpMark.vue'
export { default as Popover } from './menus/popover.vue'
export { default as PriceSlider } from './inputs/priceSlider.vue'
export { default as SearchBox } from './inputs/searchBox.vue'
export { default as SearchSelect } from './inputs/searchSelect.vue'
export { default as RingGauge } from './marks/ringGauge.vue'
export { default as Spinner } from './marks/spinner.vue'
export { default as SwatchSelect } from './inputs/swatchSelect.vue'
export { default as TagInput } from './inputs/tagInput.vue'
export { default as TagsScroller } from './marks/tagsScroller.vue'
export { default as ToastHost } from './alerts/toastHost.vue'
export { default as Tooltip } from './menus/tooltip.vue'
export { defaultingToStart, defaultingTo } from './inputs/defaultingTo'
