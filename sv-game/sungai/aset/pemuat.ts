import { type DataTexture, EquirectangularReflectionMapping } from 'three';
import { type GLTF, GLTFLoader } from 'three/addons/loaders/GLTFLoader.js';
import { HDRLoader } from 'three/addons/loaders/HDRLoader.js';

/** Rejects when the file does not come. Nothing is cached or tried again: what stands in is the game's matter. */
export const muatModel = (jalur: string): Promise<GLTF> => new GLTFLoader().loadAsync(jalur);

/** A sky in half floats, ready to be a scene's background and environment. Rejects like `muatModel`. */
export async function muatLangit(jalur: string): Promise<DataTexture> {
  const langit = await new HDRLoader().loadAsync(jalur);
  langit.mapping = EquirectangularReflectionMapping;
  return langit;
}
