/**
 * Types each Lucide icon module, imported by path, as one drawing.
 */
declare module 'lucide/dist/esm/icons/*' {
  const drawing: import('lucide').IconNode;
  export default drawing;
}
