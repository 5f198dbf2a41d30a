import { modulo } from '../../runtime/kanvas/easing';
import { ambilMilik } from '../../shared/bersih/saring';
import type { IdMelayang } from '../../shared/tangga/melayang';
import type { IntiTangga } from '../inti/tipe';
import type { OpsiSfx, SuaraTangga } from '../suara/tipe';
import { REDAM_DB } from '../tetapan';

const CUE_AKSI_BARU: Partial<Record<IdMelayang, string>> = {
  layanganTarik: 'tgLayangan',
  elangBondol: 'tgElang',
  becakTerbang: 'tgBecak',
  jembatanPelangi: 'tgPelangi',
  keretaAwan: 'tgKereta',
  pinisiLangit: 'tgPinisi',
  emberTumpah: 'tgEmber',
  kerbauDuduk: 'tgKerbau',
  anginPuyuh: 'tgPuyuh',
  perosotanLicin: 'tgMeluncur',
  guritaAwan: 'tgGurita',
  butoIjo: 'tgButo',
};
/** By step, so that each stone has its own note. */
const TOK_BATU = ['tgTokBatu1', 'tgTokBatu2', 'tgTokBatu3', 'tgTokBatu4'];
/** From this tier on, a new action is heard as it arrives in its cutscene. */
const TINGKAT_SINEMA = 7;

/** The cues that no event of the core announces. */
export interface SuaraMelayang {
  gabung(): void;
  podium(): void;
  raksasa(): void;
}

/** Ties this version's cues to the core's events. Without a sound engine all is silent. */
export function buatSuaraMelayang(suara: Pick<SuaraTangga, 'sfx'> | null, inti: IntiTangga): SuaraMelayang {
  function putar(cue: string | undefined, opsi: OpsiSfx) {
    try {
      if (cue) suara?.sfx(cue, { jeda: 0.25, ...opsi });
    } catch {
      // The game goes on without the cue.
    }
  }

  const putarAksi = (km: IdMelayang | undefined, opsi: OpsiSfx) => putar(ambilMilik(CUE_AKSI_BARU, km), opsi);

  if (suara) {
    inti.on('kena', ({ km, kuasai }) => {
      if (!kuasai) putarAksi(km, { jeda: 0.3 });
    });
    inti.on('kuasaiMulai', ({ km }) => {
      putarAksi(km, { redam: REDAM_DB, tahan: 2 });
      putar('tgKuasai', { tunda: 0.35, prio: true, jeda: 1 });
    });
    inti.on('sinemaKamera', ({ km, tingkat = 0 }) => {
      if (tingkat >= TINGKAT_SINEMA) putarAksi(km, { tunda: 0.6, prio: true, jeda: 1 });
    });
    inti.on('mendarat', ({ dari }) => {
      putar(TOK_BATU[modulo(Math.round(dari) + 1, TOK_BATU.length)], { db: -3, rendah: true, jeda: 0.08 });
    });
  }

  return {
    gabung() {
      putar('tgPop', { db: -3, jeda: 0.12 });
      putar('tgKilau', { db: -6, tunda: 0.08, jeda: 0.3 });
    },
    podium: () => putar('tgPodium', { prio: true, jeda: 2 }),
    raksasa: () => putar('tgAduRaksasa', { prio: true, jeda: 3 }),
  };
}
