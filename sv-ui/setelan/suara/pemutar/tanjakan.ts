import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import { createSuara, type MesinSuara, type OpsiBunyi } from '../../../../sv-game/shared/suara/mesin';
import type { LevelBus } from '../../../../sv-game/shared/suara/pemutar/meja';
import { AUDIO } from '../../../../sv-game/shared/tanjakan/seni-25d';
import { SINTESIS_CUE } from '../../../../sv-game/shared/tanjakan/sintesis-25d';
import { TABEL_SUARA_2D } from '../../../../sv-game/shared/tanjakan/suara-2d';
import type { LangkahSuara } from '../katalog/bentuk';
import { type Mainan, type PetaSuara, petakanBerkas } from './peta';

/** The duel has no recordings. */
const ADU: readonly LangkahSuara[] = [['gemuruh', { lv: 3 }], ['naikLv'], ['momen'], ['bel']];
/** For the loops, which the game hands to its synthesizer in other ways. */
const SINTESIS_LOOP: Readonly<Record<string, LangkahSuara>> = {
  tnMesin: ['mesin'],
  tnMusik: ['musik', { lv: 1 }],
  tnMusikAkhir: ['musik', { lv: 4 }],
};
const LAMA_LOOP = { mesin: 3, musik: 9, suasana: 8 };

/** The sounds of the 2.5D and 2D views. What has no file goes to a synthesizer of the map's own. */
export function buatPetaTanjakan(): PetaSuara {
  let mesin: MesinSuara | undefined;
  let level: LevelBus = {};
  let tertunda: ReturnType<typeof setTimeout>[] = [];

  const sintesis =
    ([nama, opsi]: LangkahSuara, grup?: OpsiBunyi['grup']) =>
    ({ panggung, mulai, opsi: { lv } }: Mainan) => {
      const mainkan = () => {
        mesin ??= createSuara();
        mesin.siap();
        mesin.atur(level);
        mesin.bunyi(nama, { ...opsi, grup, ...(lv !== undefined && { lv }) });
      };
      tertunda.push(setTimeout(mainkan, 1000 * (mulai - panggung.ctx.currentTime)));
    };

  const bunyi = {
    ...petakanBerkas('tanjakan25/', AUDIO, (kunci, entri) => {
      // The page lists a zone's ambience with the music.
      const grup = entri.grup === 'suasana' ? 'musik' : entri.grup;
      const langkah = ambilMilik({ ...SINTESIS_CUE, ...SINTESIS_LOOP }, kunci) ?? SINTESIS_CUE.tnWus;
      return { grup, lama: ambilMilik(LAMA_LOOP, entri.grup), sintesis: sintesis(langkah, grup) };
    }),
    ...petakanBerkas('tanjakan2d/', TABEL_SUARA_2D, (_, { grup }) => ({
      lama: grup === 'musik' ? LAMA_LOOP.musik : 4,
    })),
  };
  for (const langkah of ADU) bunyi[langkah[0]] = { grup: 'adu', sintesis: sintesis(langkah) };

  return {
    bunyi,
    atur(baru) {
      level = baru;
      if (tertunda.length > 0) mesin?.atur(level);
    },
    henti() {
      for (const timer of tertunda) clearTimeout(timer);
      tertunda = [];
      // What it has begun cannot be stopped, only muted until its next sound.
      mesin?.atur({ ...level, utama: 0 });
    },
  };
}
