// The hook by which a program outside the page stages Pentol Mendaki's scenes, plays its scripts and gets their sound.
import type { SuaraPentoldaki } from '../pentoldaki/suara';
import { ambilMilik } from '../shared/bersih/saring';
import { DETIK_BINGKAI } from './bersama/naskah';
import { keWav } from './bersama/wav';
import { ADEGAN } from './pentoldaki/adegan';
import { type BahanSutradara, buatSutradara } from './pentoldaki/sutradara';
import { VIDEO } from './pentoldaki/video';

declare global {
  var PD_REKAM: ReturnType<typeof buatRekam> | undefined;
}

interface BahanRekam extends BahanSutradara {
  suara?: SuaraPentoldaki | null;
}

const LAJU = 48_000;
/** Seconds in which the last sounds die away. */
const EKOR = 1.5;

function buatRekam(bahan: BahanRekam) {
  const { game, suara } = bahan;
  const { S } = game;
  const sutradara = buatSutradara(bahan);
  const { naskah, bersyarat } = sutradara;

  /** Starts a script and gives its seconds; 0 when there is none of that name. */
  function video(nama: string): number {
    const skrip = ambilMilik(VIDEO, nama);
    bersyarat.length = 0;
    naskah.mulai(skrip?.mulai(sutradara) ?? [], skrip?.lama ?? 0);
    return naskah.lama;
  }

  function ujiSyarat() {
    for (let i = bersyarat.length - 1; i >= 0; i--) if (bersyarat[i][0]()) bersyarat.splice(i, 1)[0][1]();
  }

  const maju = (dt = DETIK_BINGKAI): boolean => naskah.maju(dt, ujiSyarat);

  /** Plays a whole script and posts its sound as a WAV file. */
  async function audio(nama: string, url: string) {
    if (!suara?.rekamOffline) return { galat: 'perlu ?suara=rekam' };
    const ctx = new OfflineAudioContext(2, Math.ceil((video(nama) + EKOR) * LAJU), LAJU);
    await suara.rekamOffline(ctx, () => naskah.t);
    while (maju());
    const rekaman = await ctx.startRendering();
    const { wav, puncak } = keWav(rekaman.getChannelData(0), rekaman.getChannelData(1), LAJU);
    const jawab = await fetch(url, { method: 'POST', body: wav });
    if (!jawab.ok) throw new Error(`simpan ${url} gagal: ${jawab.status}`);
    return { detik: rekaman.length / LAJU, byte: wav.length, puncak };
  }

  return {
    ...{ video, maju, audio, teks: sutradara.teks },
    /** Gives the phase, or false when there is no such scene. */
    adegan(nama: string) {
      const tata = ambilMilik(ADEGAN, nama);
      if (!tata) return false;
      tata(sutradara);
      return S.fase;
    },
    status: () => ({ t: naskah.t, fase: S.fase, ronde: S.ronde, sinema: game.status().sinema }),
  };
}

export function pasangRekam(bahan: BahanRekam) {
  globalThis.PD_REKAM = buatRekam(bahan);
  return globalThis.PD_REKAM;
}
