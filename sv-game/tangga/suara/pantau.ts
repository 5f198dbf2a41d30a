/*
 * Compares the game state with what was remembered from earlier steps and plays cues for the
 * changes. langkah checks cards, footsteps, both walls and banners in turn. lupakan drops the
 * remembered cards and banners, while the crack stages are worked out afresh from the walls'
 * health at the next step.
 */
import type { NomorTembok } from '../inti/tipe';
import { REDAM_DB, WAKTU_MASUK_TIER } from '../tetapan';
import type { BannerTangga, KartuSplash } from '../tipe-visual';
import { tundaAksen } from './cue';
import type { PemainCue } from './peristiwa';
import type { KeadaanSuara } from './tipe';

/** Seconds between two footsteps; a walk's timer starts nearly full. */
const JEDA_LANGKAH = 0.26;
/**
 * A walk's first footstep falls after about 0.26 - 0.2 = 0.06 seconds, the later ones at least
 * 0.26 apart.
 */
const AWAL_LANGKAH = 0.2;
const TAHAP_JEBOL = 5;

/** The cues of what has no event and is noticed in the state: cards, footsteps, cracks and banners. */
export function buatPemantau({ sfx, pilih }: PemainCue) {
  // Weak, so that what has left the screen is not kept alive from here.
  let kartuDikenal = new WeakMap<KartuSplash, { n: number; emas: boolean }>();
  let bannerDikenal = new WeakSet<BannerTangga>();
  let langkahT = AWAL_LANGKAH;
  const tahapRetak = { 1: 0, 2: 0 };

  function sambutKartu({ tier, sisi, akey, emas }: KartuSplash) {
    if (tier >= 3) {
      const cue = sisi === 'naik' ? 'tgSplashBesar' : 'tgSplashBesarTurun';
      sfx(cue, { tunda: tundaAksen(cue, WAKTU_MASUK_TIER[tier] ?? 0.3), redam: REDAM_DB, tahan: 1.8 });
    } else {
      sfx(sisi === 'naik' ? 'tgWus' : 'tgWus2', tier === 2 ? {} : { db: -7, rendah: true });
      if (akey === 'turun1') sfx('tgMonyet', { db: -3 });
    }
    if (emas) sfx('tgKilau');
  }

  function pantauKartu(kartu: KartuSplash) {
    const { n, emas } = kartu;
    const lalu = kartuDikenal.get(kartu);
    if (!lalu) {
      kartuDikenal.set(kartu, { n, emas });
      // A card that is not hidup when first seen is remembered but gets no greeting later.
      if (kartu.hidup) sambutKartu(kartu);
      return;
    }
    // The rate grows by 0.03 per count: n = 5 gives 1.15, and from n = 17 it stays at 1.5.
    if (n > lalu.n) sfx('tgCombo', { laju: 1 + Math.min(0.5, 0.03 * n), db: -2 });
    if (emas && !lalu.emas) sfx('tgKilau');
    lalu.n = n;
    lalu.emas ||= emas;
  }

  function pantauLangkah({ jalan, hop, rayakan }: KeadaanSuara, dt: number) {
    langkahT = jalan && !hop && rayakan <= 0 ? langkahT + dt : AWAL_LANGKAH;
    if (langkahT < JEDA_LANGKAH) return;
    langkahT = 0;
    sfx(pilih('tgLangkah1', 'tgLangkah2', 'tgLangkah3', 'tgLangkah4'), { db: -5, rendah: true });
  }

  function pantauTembok({ tembok, A }: KeadaanSuara, nomor: NomorTembok) {
    const { jebol, hp } = tembok[nomor];
    // The tiny addition absorbs rounding: at 80 of 100 health, (1 - 0.8) * 5 comes out just below
    // 1 and would be floored to stage 0.
    const tahap = jebol ? TAHAP_JEBOL : Math.floor((1 - hp / Math.max(1, A.hpTembok)) * TAHAP_JEBOL + 1e-9);
    // Stage 5 is silent here because the jebol event has its own cue. After health rises the stage
    // falls, so the same crack can sound again.
    if (tahap > tahapRetak[nomor] && tahap < TAHAP_JEBOL) sfx('tgRetak');
    tahapRetak[nomor] = tahap;
  }

  function pantauBanner(banner: BannerTangga) {
    if (bannerDikenal.has(banner)) return;
    bannerDikenal.add(banner);
    if (banner.jenis === 'kecil') sfx('tgUiPop', { rendah: true });
  }

  return {
    langkah(keadaan: KeadaanSuara, dt: number) {
      keadaan.splash.forEach(pantauKartu);
      pantauLangkah(keadaan, dt);
      pantauTembok(keadaan, 1);
      pantauTembok(keadaan, 2);
      keadaan.banner.forEach(pantauBanner);
    },
    lupakan() {
      kartuDikenal = new WeakMap();
      bannerDikenal = new WeakSet();
    },
  };
}
