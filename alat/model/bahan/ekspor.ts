import type { Object3D } from 'three';
import { GLTFExporter } from 'three/addons/exporters/GLTFExporter.js';
import type { IsiBerkas } from '../../aset/produk';

/** As much of a page's FileReader as the exporter uses. */
class PembacaBlob {
  result: ArrayBuffer | string | null = null;
  onloadend?: () => void;

  async readAsArrayBuffer(blob: Blob) {
    this.result = await blob.arrayBuffer();
    this.onloadend?.();
  }

  async readAsDataURL(blob: Blob) {
    this.result = `data:application/octet-stream;base64,${Buffer.from(await blob.arrayBuffer()).toString('base64')}`;
    this.onloadend?.();
  }
}

/** A model with its clips as a binary file, or as a text file that carries its data inside. */
export async function eksporModel(model: Object3D, binary: boolean): Promise<IsiBerkas> {
  if (!('FileReader' in globalThis)) Object.assign(globalThis, { FileReader: PembacaBlob });
  const hasil = await new GLTFExporter().parseAsync(model, { binary, animations: model.animations });
  return hasil instanceof ArrayBuffer ? new Uint8Array(hasil) : JSON.stringify(hasil);
}
