import { buatAudioAset } from '../../../../runtime/kanvas/audio';
import { ambilMilik } from '../../../../shared/bersih/saring';
import { AUDIO_DUAKUBU_KUALIBELANGA } from '../../../../shared/kualibelanga/audio-duakubu';
import type { OpsiBunyi } from '../../../mesin/pentas';
import type { BusLomba, MesinSuaraLomba } from '../../../mesin/suara';
import { alamatAsetLomba } from '../../seni/aset';
import { BUS_SUARA_KUALIBELANGA } from '../../suara';

export type SuaraBaru = ReturnType<typeof buatSuaraBaru>;

/** The mode's own sounds have no recipe: until a file is there, a sound of the classic race stands in. */
const BUNYI: Readonly<Record<string, readonly [bus: BusLomba, jeda: number, pengganti: string]>> = {
  kbDkHah: ['benturan', 0.3, 'kbHah'],
  kbDkBakiak: ['benturan', 0.4, 'kbSret'],
  kbDkKipas: ['benturan', 0.3, 'kbWuss'],
  kbDkSembur: ['benturan', 0.3, 'kbWuss'],
  kbDkPop: ['adu', 0.2, 'kbPop'],
  kbDkBel: ['benturan', 0.4, 'kbGerobak'],
  kbDkDengkur: ['benturan', 1.5, 'kbKomodo'],
  kbDkKapal: ['benturan', 0.6, 'kbWuss'],
  kbDkKerupuk: ['benturan', 0.6, 'kbKrenyes'],
};

/** Adds those sounds to the sack race's engine. */
export function buatSuaraBaru(mesin: Pick<MesinSuaraLomba, 'ctx' | 'bunyi' | 'pasangBerkas'> | null) {
  const audio = buatAudioAset({ folder: () => alamatAsetLomba('./'), tabel: AUDIO_DUAKUBU_KUALIBELANGA });
  const ada = new Set<string>();
  let mulai = false;
  for (const [kunci, [bus, jeda]] of Object.entries(BUNYI)) BUS_SUARA_KUALIBELANGA[kunci] ??= [bus, jeda];

  async function muatSatu(ctx: AudioContext, kunci: string) {
    const buffer = await audio.muatBufferAudio(ctx, kunci);
    if (!buffer) return;
    mesin?.pasangBerkas(kunci, buffer);
    ada.add(kunci);
  }

  return {
    /** Fetches the files once, as soon as the engine has a context. */
    muat() {
      if (mulai || !mesin?.ctx) return;
      mulai = true;
      for (const kunci in BUNYI) void muatSatu(mesin.ctx, kunci);
    },
    bunyi: (kunci: string, opsi?: OpsiBunyi) =>
      mesin?.bunyi(ada.has(kunci) ? kunci : (ambilMilik(BUNYI, kunci)?.[2] ?? kunci), opsi),
    status: () => ({ muat: mulai, siap: ada.size, gagal: audio.gagalAudio.size, ada: [...ada] }),
  };
}
