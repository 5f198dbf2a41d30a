// The package's main file exports nothing under Node, and its working one has no types beside it.
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export { MaxRectsPacker } from 'maxrects-packer';
}
