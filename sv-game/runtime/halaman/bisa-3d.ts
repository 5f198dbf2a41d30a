/** After several crashes of the graphics card the browser refuses 3D for minutes. Asked with a canvas that is given back at once. */
export function bisa3d(): boolean {
  const gl = document.createElement('canvas').getContext('webgl2');
  const bisa = gl?.isContextLost() === false;
  gl?.getExtension('WEBGL_lose_context')?.loseContext();
  return bisa;
}
