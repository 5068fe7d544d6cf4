/**
 * An empty tree, whose type the German and Spanish trees must satisfy.
 */
export default {}
