/**
 * A long form in several steps. Each step is the slot with its name. What was typed stays there while another step is
 * shown.
 *
 *     <StepForm v-model="step" :steps="[{ name: 'you', title, passes: saveName }, { name: 'goal', title }]" :finish>
 *       <template #you>…</template>
 *       <template #goal="{ next }">…</template>
 *     </StepForm>
 *
 * The slot `buttons` replaces "Back" and "Continue", and `progress` the bar. `StepCard` is for steps below each other
 * that can be collapsed.
 */
export { default as StepCard } from './stepCard.vue'
export { default as StepForm } from './stepForm.vue'
export type { Step } from './useSteps'
