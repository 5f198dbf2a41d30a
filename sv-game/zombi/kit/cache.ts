import { type BufferGeometry, Color, type Material, Texture } from 'three';

/** What is made once and kept for the page's life; its users never free it. A key always stands for one type. */
function buatCache<Dasar>() {
  const isi = new Map<string, Dasar>();
  return <T extends Dasar>(kunci: string, buat: () => T): T => {
    if (!isi.has(kunci)) isi.set(kunci, buat());
    return isi.get(kunci) as T;
  };
}

export const cacheBahan = buatCache<Material>();
export const cacheGeometri = buatCache<BufferGeometry>();
export const cacheTekstur = buatCache<Texture>();

function tulisNilai(nilai: unknown) {
  if (nilai instanceof Texture) return nilai.uuid;
  return nilai instanceof Color ? nilai.getHexString() : String(nilai);
}

/** Equal parameters give an equal key, in whatever order they were written. */
export const kunciBahan = (parameter: object): string =>
  Object.entries(parameter)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([nama, nilai]) => `${nama}:${tulisNilai(nilai)}`)
    .join(',');
