const sides = ['top', 'right', 'bottom', 'left']

/** What a mailed sheet may say about its look, on its elements: mail programs load no style sheets. */
export const SHEET_STYLES = {
  inherited: [
    'color',
    'font-family',
    'font-size',
    'font-weight',
    'text-align',
    'white-space',
    'list-style-type',
    'border-collapse',
  ],
  own: [
    ...[
      'display',
      'flex',
      'flex-direction',
      'flex-wrap',
      'gap',
      'justify-content',
      'align-items',
      'grid-template-columns',
    ],
    ...[
      'margin',
      'padding',
      'background-color',
      'border-radius',
      'object-fit',
      'vertical-align',
      'overflow-x',
    ],
    ...sides.map((side) => `border-${side}`),
  ],
  /** Of pictures and tables only; all else takes the width of the reader's window. */
  sizes: ['width', 'height', 'max-width'],
}
