import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import { buatGain } from '../../../../sv-game/shared/suara/pemutar/meja';
import type { ResepGame } from '../../../../sv-game/shared/suara/pemutar/panggung';
import { mainkan, type Suara } from '../../../../sv-game/shared/suara/resep/suara';
import type { EntriAudio } from '../../../../sv-game/shared/suara/tabel-audio';
import { type BunyiPeta, type Mainan, type PetaSuara, petakanBerkas } from './peta';

interface Lomba {
  folder: string;
  berkas: Readonly<Record<string, EntriAudio>>;
  resep: Readonly<Record<string, ResepGame>>;
  /** The groups of the sounds that have a recipe only. */
  tanpaBerkas: Readonly<Record<string, string>>;
  /** The keys of the duel's drone, and of the one file that is played at several pitches. */
  dengung: string;
  bernada?: string;
  /** The groove that stands in for the music: seconds of a step, and its voices. */
  musik: { langkah: number; ketuk(hitungan: number, akhir: boolean): Suara[] };
}

const LAMA_COBA_MUSIK = 9;
const LANGKAH_CADANGAN = 32;

function bunyiDengungTegang({ panggung: { ctx }, bus, mulai, opsi }: Mainan) {
  const lv = Number(opsi.lv ?? 3);
  const keluar = buatGain(ctx, bus, 0);
  const sumber = new OscillatorNode(ctx, { type: 'sawtooth', frequency: 70 + 18 * lv });
  sumber.connect(new BiquadFilterNode(ctx, { frequency: 400 + 250 * lv })).connect(keluar);
  keluar.gain.setTargetAtTime(0.05 + 0.025 * lv, mulai, 0.15);
  keluar.gain.setTargetAtTime(0, mulai + 2.4, 0.15);
  sumber.start(mulai);
  sumber.stop(mulai + 3.4);
}

/** A race plays its files, and its recipes where there is none. */
export function petakanLomba({ folder, berkas, resep, tanpaBerkas, dengung, bernada, musik }: Lomba): PetaSuara {
  function sintesis(kunci: string): BunyiPeta['sintesis'] {
    const suara = ambilMilik(resep, kunci);
    if (!suara) return undefined;
    return ({ panggung, bus, mulai, opsi: { kuat = 1, nada = 1, rantai = 6 } }) => {
      const opsi = { kuat: Number(kuat), nada: Number(nada), rantai: Number(rantai) };
      mainkan(panggung, suara(opsi, Math.random), mulai, () => bus);
    };
  }
  const irama =
    (akhir: boolean) =>
    ({ panggung, bus, mulai }: Mainan) => {
      for (let i = 0; i < LANGKAH_CADANGAN; i++)
        mainkan(panggung, musik.ketuk(i, akhir), mulai + i * musik.langkah, () => bus);
    };
  const bunyi = petakanBerkas(folder, berkas, (kunci, { grup }) => ({
    lama: LAMA_COBA_MUSIK,
    bernada: kunci === bernada,
    sintesis: grup === 'musik' ? irama(kunci.endsWith('Akhir')) : sintesis(kunci),
  }));
  for (const [kunci, grup] of Object.entries(tanpaBerkas)) bunyi[kunci] = { grup, sintesis: sintesis(kunci) };
  bunyi[dengung] = { grup: 'adu', sintesis: bunyiDengungTegang };
  return { bunyi };
}
