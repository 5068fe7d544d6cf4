export { default as VerticalStepper } from './firstSteps/verticalStepper.vue'
