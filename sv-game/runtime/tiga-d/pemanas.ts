import { type Material, type Object3D, type Scene, Texture, type WebGLRenderer } from 'three';

/** Brings the pictures of everything that is still hidden to the graphics card, one a call; false when all are there. */
export function buatPemanasGambar(scene: Scene, renderer: WebGLRenderer): () => boolean {
  let sisa: Texture[] | undefined;

  function kumpulkan() {
    const gambar = new Set<Texture>();
    scene.traverse(({ material }: Object3D & { material?: Material | Material[] }) => {
      for (const bahan of [material ?? []].flat()) {
        if ('map' in bahan && bahan.map instanceof Texture) gambar.add(bahan.map);
      }
    });
    return [...gambar];
  }

  return () => {
    sisa ??= kumpulkan();
    const berikut = sisa.pop();
    if (berikut) renderer.initTexture(berikut);
    return berikut !== undefined;
  };
}
