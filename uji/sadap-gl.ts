/** What the page has asked of its graphics card, whichever library does the asking. */
export interface SadapGl {
  /**
   * Drawing is done in software here and takes all cores. "lewati" leaves the draw calls out; "kosong" makes them,
   * but each for no vertex, which costs the page's thread the same.
   */
  mode: 'gambar' | 'kosong' | 'lewati';
  /** Counted since the page loaded. */
  panggilan: number;
  segitiga: number;
  program: number;
  /** Buffers, pictures and shader programs that are alive. */
  sumber: number;
}

declare global {
  var sadapGl: SadapGl;
}

/** For `addInitScript`, so everything that it needs is inside. */
export function pasangSadapGl() {
  type Panggilan = (this: WebGL2RenderingContext, ...isi: number[]) => unknown;
  const proto = WebGL2RenderingContext.prototype as unknown as Record<string, Panggilan>;
  const sadap: SadapGl = {
    mode: 'lewati',
    panggilan: 0,
    segitiga: 0,
    program: 0,
    sumber: 0,
  };
  globalThis.sadapGl = sadap;

  /** Where each call has its count of vertices, and of instances. */
  const GAMBAR = { drawArrays: [2], drawElements: [1], drawArraysInstanced: [2, 3], drawElementsInstanced: [1, 4] };
  for (const [nama, [titik, salinan]] of Object.entries(GAMBAR)) {
    const asli = proto[nama];
    proto[nama] = function (...isi) {
      sadap.panggilan++;
      if (isi[0] === this.TRIANGLES) sadap.segitiga += (isi[titik] / 3) * (salinan ? isi[salinan] : 1);
      if (sadap.mode === 'lewati') return;
      if (sadap.mode === 'kosong') isi[titik] = 0;
      asli.apply(this, isi);
    };
  }
  for (const nama of ['clear', 'blitFramebuffer']) {
    const asli = proto[nama];
    proto[nama] = function (...isi) {
      if (sadap.mode !== 'lewati') asli.apply(this, isi);
    };
  }

  const hidup = new WeakSet<object>();
  for (const jenis of ['Buffer', 'Texture', 'Program']) {
    const { [`create${jenis}`]: buat, [`delete${jenis}`]: hapus } = proto;
    proto[`create${jenis}`] = function () {
      const baru = buat.call(this);
      hidup.add(Object(baru));
      sadap.sumber++;
      if (jenis === 'Program') sadap.program++;
      return baru;
    };
    proto[`delete${jenis}`] = function (lama) {
      if (hidup.delete(Object(lama))) sadap.sumber--;
      hapus.call(this, lama);
    };
  }
}

/** For `waitForFunction`: the game has loaded and its loop runs. */
export const gameBerjalan = () => globalThis.SV !== undefined && SV?.siap !== false && (SV?.loop.fps ?? 0) > 0;
