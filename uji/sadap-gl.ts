/** What the page has asked of its graphics card, whichever library does the asking. */
export interface SadapGl {
  /**
   * Drawing is done in software here and takes all cores. "lewati" leaves the draw calls out; "tanpaPiksel" makes them,
   * and the card drops what they would paint.
   */
  mode: 'gambar' | 'tanpaPiksel' | 'lewati';
  /** Counted since the page loaded. */
  panggilan: number;
  segitiga: number;
  program: number;
  /** Buffers, pictures and shader programs that are alive. */
  sumber: number;
  /** Waits until the card has done what it was given. */
  tuntaskan(): void;
}

declare global {
  var sadapGl: SadapGl;
}

/** For `addInitScript`, so everything that it needs is inside. */
export function pasangSadapGl() {
  type Gl = WebGL2RenderingContext;
  type Panggilan = (this: Gl, ...isi: number[]) => unknown;
  const proto = WebGL2RenderingContext.prototype as unknown as Record<string, Panggilan>;
  let terakhir: Gl | undefined;
  let membuang = false;
  const sadap: SadapGl = {
    mode: 'lewati',
    panggilan: 0,
    segitiga: 0,
    program: 0,
    sumber: 0,
    tuntaskan: () => terakhir?.readPixels(0, 0, 1, 1, terakhir.RGBA, terakhir.UNSIGNED_BYTE, new Uint8Array(4)),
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
      terakhir = this;
      if (membuang !== (sadap.mode === 'tanpaPiksel')) {
        membuang = !membuang;
        if (membuang) this.enable(this.RASTERIZER_DISCARD);
        else this.disable(this.RASTERIZER_DISCARD);
      }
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
