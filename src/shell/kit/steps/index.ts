/**
 * A long form, a step at a time. Each step is the slot of its name, and keeps what was typed while another is shown.
 *
 *     <StepForm v-model="step" :steps="[{ name: 'you', title, passes: saveName }, { name: 'goal', title }]" :finish>
 *       <template #you>…</template>
 *       <template #goal="{ next }">…</template>
 *     </StepForm>
 *
 * The slot `buttons` replaces "Back" and "Continue", and `progress` the bar.
 * `StepCard` is for steps that stand under each other and fold.
 */
export { default as StepCard } from './stepCard.vue'
export { default as StepForm } from './stepForm.vue'
export type { Step } from './useSteps'
