import type { HudTanjakan, KeadaanHud } from './tipe';

/** The HUD calls that the mirror replays. */
const PANGGILAN = ['toast', 'sorot', 'splash', 'winGift', 'targetCapai'] as const;
export type PanggilanHud = (typeof PANGGILAN)[number];

/** More calls than this between two mirror messages are lost to it. */
const MAKS_ANTRE = 400;

/** A HUD that notes its event calls while somebody watches the mirror. */
export interface BungkusHud {
  /** For the core and for drawing. */
  readonly hud: HudTanjakan;
  readonly hudAsli: HudTanjakan;
  /** Number of mirror watchers. */
  readonly minta: number;
  setMinta(n: number): void;
  ambilAntre(): [PanggilanHud, unknown[]][];
  /** The last state given to `update`. */
  readonly hudS: KeadaanHud | null;
}

export function bungkusHud(hudAsli: HudTanjakan): BungkusHud {
  let minta = 0;
  let antre: [PanggilanHud, unknown[]][] = [];
  let hudS: KeadaanHud | null = null;

  // Copying the descriptors keeps the read-only members live.
  const hud: HudTanjakan = Object.defineProperties({} as HudTanjakan, Object.getOwnPropertyDescriptors(hudAsli));

  function rekam<K extends PanggilanHud>(nama: K) {
    const asli = hudAsli[nama] as (...isi: unknown[]) => void;
    const panggil = (...isi: unknown[]) => {
      asli(...isi);
      if (minta > 0 && antre.length < MAKS_ANTRE) antre.push([nama, isi]);
    };
    hud[nama] = panggil as HudTanjakan[K];
  }
  for (const nama of PANGGILAN) rekam(nama);
  hud.update = (keadaan) => {
    hudAsli.update(keadaan);
    hudS = keadaan;
  };

  return {
    hud,
    hudAsli,
    get minta() {
      return minta;
    },
    setMinta(n) {
      minta = n;
      if (n <= 0) antre = [];
    },
    ambilAntre() {
      const hasil = antre;
      antre = [];
      return hasil;
    },
    get hudS() {
      return hudS;
    },
  };
}
