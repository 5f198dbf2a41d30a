// The polished look: switched on and off by the rules, and laid over the game by wrapping its operations.
import { coba } from '../../../runtime/coba';
import { adalahRekam, keRekam, type Rekam } from '../../../shared/bersih/saring';
import { METER_PER_KOIN, TANGGA_KOIN } from '../../../shared/tanjakan/tangga';
import {
  ADEGAN_25,
  buatIngatanAvatar,
  buatPesanPanggung,
  hangatkan,
  letakElemen,
  muatGrup,
  PERAN_25,
  RENDER_25,
} from '../../kanvas';
import type { MikserSuara } from '../../kanvas/suara';
import { buatPasKonvoi } from '../baris/pas';
import type { Game25 } from '../game';
import { buatPartikelBenturan } from '../klasik/benturan';
import { kaitPendorong25 } from '../klasik/pendorong/jenis';
import { pasangLapisPukulan } from '../klasik/pukulan';
import { seniTiba } from '../momen';
import { buatJalanT2 } from '../t2';
import { gantiIkonMbg, logoKopdes } from './dekal';
import type { KonteksPoles } from './konteks';
import { buatLayarPoles } from './layar';
import { buatMenangPoles } from './menang';
import { hangatkanPodium } from './podium';
import { buatSinema } from './sinema';
import { buatSorot } from './sorot';

/** The road and the host are seen at once; what only a gift brings does not hold the loading screen. */
const GRUP_JALAN = ['polesT2', 'polesT2benda'];
const GRUP_GIFT = ['poles', 'polesSplash'];
/**
 * Any one of these set to '1' in the query exposes the `uji` helpers on the returned object.
 */
const SAKLAR_UJI = ['uji', 'demo', 'rekam', 'panel'];
/** The HUD adds pictures at any time. */
const JEDA_IKON_MS = 1500;
/** A vote's prize and a free action are no gift of anyone's. */
const TANPA_SINEMA = /^(go|gratis)-/;

/**
 * Without `sudahMain` the gift art follows as soon as the road's art has loaded, since Promise.all
 * takes undefined as already settled.
 */
export interface OpsiLapisPoles {
  game: Game25;
  suara?: MikserSuara | null;
  q: URLSearchParams;
  /** Settles when the loading screen has gone. */
  sudahMain?: Promise<void>;
}

export type LapisPoles = ReturnType<typeof buatLapisPoles>;

/**
 * Builds the parts, wraps the game's operations once, and returns the handle the outside uses. The
 * wrappers stay for good and mostly ask `aktif()` at the moment of the call, so switching the look
 * does not need them to be put on or taken off. The parts are built in order of need: `menang`
 * takes `jalur`, and `layar` takes `menang`, `sinema` and `sorot`.
 */
export function buatLapisPoles({ game, suara, q, sudahMain }: OpsiLapisPoles) {
  const { G, S, host, momen, partikel } = game;
  // `menang` is a const declared further down. This may be handed around before that, but calling
  // it while the parts above `menang` are being built would throw a ReferenceError.
  const aktif = (): boolean => menang.kendali.on;
  // Without any rules it gives an empty record, so callers can read a rule directly and treat
  // undefined as "not set".
  const aturan = (): Rekam => menang.kendali.st.aturan ?? {};
  const bunyi: KonteksPoles['bunyi'] = (isyarat, opsi) => void G.suara?.bunyi(isyarat, opsi);
  const avatar = buatIngatanAvatar();
  // Sound and the podium's warm-up are held back while the look is off, but `pesan` itself is
  // handed out without such a check, so messages can arrive in either state.
  const panggung = buatPesanPanggung({
    S,
    tampilan: '2.5d',
    bunyi: (isyarat) => aktif() && bunyi(isyarat),
    aturanGo: () => aturan().go,
    bolehDemo: aktif,
    saatPodium: (podium) => aktif() && coba(() => hangatkanPodium(podium)),
  });
  const k: KonteksPoles = { G, S, host, panggung, avatar, aktif, bunyi, kini: () => performance.now() / 1000 };
  const jalur = buatJalanT2(game, { suara, hostNama: () => panggung.st.hostNama });
  // `ganti` is a hoisted function, so it can be passed here, yet it uses `sinema`, `layar` and
  // `konvoi`, which are set further down. It must not be called before those lines have run.
  const menang = buatMenangPoles(game, k, jalur, ganti);
  // Only an explicit false turns the cinema off; a missing rule leaves it on.
  const sinema = buatSinema(k, () => aturan().sinematik !== false);
  const sorot = buatSorot(k, sinema);
  const layar = buatLayarPoles(k, menang, sinema, sorot);
  const konvoi = buatPasKonvoi(host);
  const benturan = buatPartikelBenturan({ G, S, host, partikel, pendorong: game.pendorong25 });
  let dimuat = false;
  let pengulangIkon: ReturnType<typeof setInterval> | undefined;

  // Marks the load as begun before the first await, so switching off and on again while it runs
  // does not start a second one.
  async function muatSeni() {
    dimuat = true;
    // At another quality than the view's, the view's own load would end this one.
    const opsi = { kualitas: RENDER_25.kualitas };
    // The gift groups wait for both the road's art and the end of the loading screen, whichever
    // comes later.
    await Promise.all([muatGrup(GRUP_JALAN, opsi), sudahMain]);
    await muatGrup(GRUP_GIFT, opsi);
    // Warming comes last because it covers both sets of groups, which have to be loaded by then.
    await hangatkan({ grup: [...GRUP_JALAN, ...GRUP_GIFT] });
  }

  function nyalakan() {
    if (!dimuat) void muatSeni();
    logoKopdes();
    // The trailing `true` is the argument the timer passes to gantiIkonMbg on each run, so
    // pictures added since the last run are swapped too.
    pengulangIkon = setInterval(gantiIkonMbg, JEDA_IKON_MS, true);
  }

  // The stage's state is dropped before `layar.matikan()`, which refreshes the podium and must
  // find it gone. Clearing an interval that was never started does nothing, so this also works
  // without a preceding nyalakan.
  function matikan() {
    clearInterval(pengulangIkon);
    ADEGAN_25.zoomLantai = null;
    sinema.bersihkan();
    panggung.bersihkan();
    layar.matikan();
  }

  // Applies a change of look. When switching off, matikan stops the icon timer first and only then
  // does gantiIkonMbg(false) put the classic pictures back. When switching on, the same call swaps
  // the present pictures at once instead of after the first 1.5 s.
  function ganti(on: boolean) {
    if (on) nyalakan();
    else matikan();
    jalur.atur(on);
    gantiIkonMbg(on);
    ADEGAN_25.hitungSeragam = on;
    ADEGAN_25.hostSkala = on ? 2 : 1;
    kaitPendorong25.konvoi = on ? konvoi.pasKonvoi : undefined;
  }

  // Keeps the game's own operations and puts versions around them that fall back on the originals.
  // It must run just once: a second run would wrap the wrappers, and benturan would then advance
  // twice per step. The `momen` functions and `step` are called detached from their objects, so
  // they cannot rely on `this`.
  function bungkusGame() {
    const { step } = game;
    const { picu, belumDibaca, susulkan, ronde, gambar, splashBesar } = momen;
    game.step = (dt) => {
      // Read before the step, to tell afterwards whether the phase's clock went forward: 3.00 to
      // 3.02 gives true, while a clock that stands still or starts again at 0 gives false.
      const { faseT } = S;
      step(dt);
      menang.langkah(dt, S.faseT > faseT);
      if (aktif()) benturan.perbarui(dt);
    };
    // A polished kind goes to the spotlight, which splits it into parts, and the HUD gets one
    // splash per part with its share of the metres: of 30 m for n = 3, a part with n = 1 gets 10.
    // Other kinds, and everything while the look is off, take the original path.
    momen.picu = (kind, n, names, tim, ev, meter) => {
      if (!aktif() || !PERAN_25[kind]?.poles) return picu(kind, n, names, tim, ev, meter);
      for (const satu of sorot.sorot(kind, n, names, meter))
        coba(() => G.hud.splash?.(kind, satu.n, [satu.nama], tim, ev, (meter * satu.n) / n));
      return true;
    };
    momen.belumDibaca = () => [...belumDibaca(), ...sorot.belumDibaca()];
    // Takes news of a gift after the fact. Until the burst art has arrived it returns false before
    // noting anything, so offering the same news again later does not count it twice.
    momen.susulkan = (kabar) => {
      const { kind, n, by, av = '', meter } = kabar;
      if (!aktif() || !PERAN_25[kind]?.poles) return susulkan(kabar);
      if (!seniTiba('poles.splash.burst-maju')) return false;
      avatar.catat(by, av);
      // Turns metres back into coins for a single piece: if a coin were worth 0.5 m, 30 m from n =
      // 3 would be 30 / (0.5 × 3) = 20 coins. Outside the main phase no cinema is requested, but
      // the spotlight still gets the gift.
      if (S.fase === 'main') sinema.ajukanSinema(kind, by, av, n, meter / (METER_PER_KOIN * n));
      for (const satu of sorot.sorot(kind, n, [by], meter, true)) G.hud.susulkan?.({ ...kabar, n: satu.n });
      return true;
    };
    // The HUD's own card is for gifts that found no room among the spotlight cards.
    momen.splashBesar = (kind, n, names = [], ...isi) => {
      // `names` can be a single string or a list; for a list the first name decides whether a card
      // is already showing.
      const nama = typeof names === 'string' ? names : names[0];
      return (aktif() && letakElemen('pita').on && sorot.berkartu(kind, nama)) || splashBesar(kind, n, names, ...isi);
    };
    momen.ronde = () => {
      ronde();
      layar.ronde();
      menang.ronde();
    };
    // Replaced outright rather than wrapped, so this applies while the look is off as well.
    momen.lanjut = menang.lanjut;
    // The original draws first and the additions lie over it, on the 'layar' pass alone. There is
    // no `aktif()` check because `layar.gambar` also has work to do when off, such as clearing its
    // own canvas.
    momen.gambar = (ctx, lapis, tambah) => {
      gambar(ctx, lapis, tambah);
      if (lapis !== 'layar') return;
      jalur.gambarLayar(ctx);
      layar.gambar(ctx);
    };
    G.tahanTiba = sinema.tahanTiba;
    // These hooks remain after the look is switched off; `konvoi` is the one that ganti sets and
    // removes.
    Object.assign(kaitPendorong25, layar.kait);
    // The bursts' canvas lies above the podium's.
    pasangLapisPukulan({ game, host, aktif: () => aktif() && S.fase !== 'hasil' });
  }

  /** The tiered vehicle that plays an action, or null to keep the action. A large one asks for its cinema here. */
  function ubahAksi(kind: string, koin?: number, aksi?: { by?: string; av?: string; ev?: string; n?: number }) {
    // A null result leaves the action as it was, and then neither an avatar is noted nor a cinema
    // requested.
    const hasil = menang.kendali.ubahAksi(kind, koin, aksi);
    if (!hasil) return null;
    const nama = aksi?.by ?? '';
    avatar.catat(nama, aksi?.av);
    // The test looks at the start of `ev`: 'go-3' and 'gratis-x' get no cinema, while a missing
    // `ev` counts as an ordinary gift.
    if (S.fase === 'main' && !TANPA_SINEMA.test(aksi?.ev ?? '')) {
      // `||` and not `??`: an empty avatar also falls back on the remembered one, and a count of 0
      // becomes 1.
      sinema.ajukanSinema(hasil.kind, nama, aksi?.av || avatar.ambil(nama), aksi?.n || 1, hasil.koin);
    }
    return hasil;
  }

  function keadaan() {
    const { hostNama, pendukung, podium, go, goDemo } = panggung.st;
    // The head of each non-empty queue is reported as the running cinema and the rest as waiting:
    // queues of 3 and 1 give 4 - 2 = 2 waiting.
    const antrean = Object.values(sinema.antre).filter((daftar) => daftar.length);
    return {
      ...menang.kendali.keadaan(),
      ...layar.keadaan(),
      sinema: antrean.map(([{ tim, km, nama, ditabrak }]) => ({ tim, km, nama, ditabrak })),
      antreSinema: antrean.flat().length - antrean.length,
      sorot: { aktif: sorot.antre.aktif.length, tunggu: sorot.antre.tunggu.length },
      pendukung,
      podium: podium && { maju: podium.maju, mundur: podium.mundur },
      konvoi: konvoi.laporan(),
      zoomLantai: ADEGAN_25.zoomLantai ?? null,
      go: goDemo ? { ...goDemo, demo: true } : go,
      hpMax: S.hpMax,
      tahanPulih: menang.kendali.cm.tahanPulih,
      hostNama,
      mobilPoles: ADEGAN_25.mobilPoles !== null,
      jalur: jalur.keadaan(),
    };
  }

  const { pesan } = panggung;
  // Test helpers that send their input through the same `pesan` as real messages. The type comes
  // last in each object, so the input cannot override it.
  const uji = {
    sinema: (km: string, nama = 'Uji', av = '') => sinema.ajukanSinema(km, nama, av),
    podium: (isi: unknown, hasil = 'menang') =>
      pesan({ ...(Array.isArray(isi) ? { podium: isi } : keRekam(isi)), t: 'tn_podium', hasil }),
    pendukung: (isi: Rekam) => pesan({ ...isi, t: 'tn_pendukung' }),
    go: (isi: Rekam) => pesan({ ...isi, t: 'tn_go' }),
  };

  bungkusGame();
  // Must stay at the end: by now the wrappers are on and the parts that ganti uses exist.
  if (q.get('poles') === '1') menang.atur({ versi: 'poles' });

  return {
    atur: menang.atur,
    /** Takes the cleaned overlay. */
    setOverlay(overlay: typeof ADEGAN_25.ovl) {
      // Anything that is not a record is stored as null, so readers have one empty case to handle.
      ADEGAN_25.ovl = adalahRekam(overlay) ? overlay : null;
    },
    pulih: menang.kendali.pulih,
    ubahAksi,
    pesan,
    sorot: sorot.sorot,
    jalur,
    keadaan,
    /** What tells of gifts. */
    antre: { sinema: sinema.antre, sorot: sorot.antre },
    uji: SAKLAR_UJI.some((saklar) => q.get(saklar) === '1') ? uji : undefined,
    KOIN_TINGKAT_P: TANGGA_KOIN,
    // A getter, so that the holder of the returned object reads the present state and not the one
    // at construction.
    get on() {
      return aktif();
    },
    get alasan() {
      return menang.kendali.alasan;
    },
  };
}
