import { MathUtils, type PerspectiveCamera, Vector3 } from 'three';
import { saringReal } from '../../../shared/bersih/saring';
import { sudutPandang } from '../../bersama/sudut-pandang';
import { terdepan, xPerahu, zHaluan } from '../inti/keadaan';
import type { IsyaratKamera } from '../inti/sinema';
import type { KonteksLomba } from '../inti/tipe';
import { profilOmbakBono } from '../profil-bono';
import { LAMA_INTRO_PACU, PANJANG_PERAHU_PACU } from '../tetapan';

type Bidikan = 'dasar' | 'intro' | 'hitung' | 'depan' | 'buritan' | 'ombak' | 'naga' | 'finis' | 'juara' | 'orbit';

/** What of the gifts' scenes the camera makes room for. */
export type AdeganKamera = Readonly<
  Record<'diBuritan' | 'diHaluan' | 'adaOmbak' | 'adaNaga' | 'adaBuaya' | 'adaGajah', () => boolean>
>;

const tidak = () => false;
const TANPA_ADEGAN: AdeganKamera = {
  ...{ diBuritan: tidak, diHaluan: tidak, adaOmbak: tidak, adaNaga: tidak, adaBuaya: tidak, adaGajah: tidak },
};
/** The shots that the camera glides to. */
const MELUNCUR: readonly Bidikan[] = ['dasar', 'depan'];
/** Those that ride with a scene beside the boat. */
const MENUMPANG: readonly Bidikan[] = ['ombak', 'naga', 'buritan'];

const { lerp, smoothstep } = MathUtils;
const LAMA_FINIS = 2.6;
const SEPARUH = PANJANG_PERAHU_PACU / 2;

/** Where the camera stands: by the race's phase, unless a cinematic cue takes it. */
export function buatKameraPacu(camera: PerspectiveCamera, { S, s, tampak }: Pick<KonteksLomba, 'S' | 's' | 'tampak'>) {
  const tujuan = new Vector3();
  const sasaran = new Vector3();
  const letak = new Vector3();
  const pandang = new Vector3();
  let bidikanLalu: Bidikan = 'dasar';
  let harusPotong = true;
  let ruangAtas = 0;
  let mundur = 0;
  let menjauh = 0;
  let menepi = 0;
  const tegak = () => camera.aspect < 1;

  function bidik(x: number, y: number, z: number, sx: number, sy: number, sz: number) {
    tujuan.set(x, y, z);
    sasaran.set(sx, sy, sz);
  }

  function bidikanSiap({ adaNaga, diHaluan, diBuritan }: AdeganKamera): Bidikan {
    if (adaNaga()) return 'naga';
    // The countdown's shot shows neither what is ahead of the bows nor what is behind the sterns.
    return diHaluan() || diBuritan() ? 'dasar' : 'hitung';
  }

  function bidikanMain({ adaOmbak, adaNaga, adaBuaya, adaGajah }: AdeganKamera): Bidikan {
    if (S.adu) return 'dasar';
    // Whoever steers round logs has to see ahead.
    if (adaOmbak() && s.kesulitan !== 'sulit') return 'ombak';
    if (!S.finis100) return 'dasar';
    if (adaNaga()) return 'naga';
    // From ahead, the boats hide them.
    return adaBuaya() || (adaGajah() && !tegak()) ? 'buritan' : 'depan';
  }

  function pilihBidikan(adegan: AdeganKamera): Bidikan {
    if (S.fase === 'siap' && S.introT > 0) return 'intro';
    if (s.sinematik === 'mati') return 'dasar';
    if (S.fase === 'siap') return bidikanSiap(adegan);
    if (S.fase === 'main') return bidikanMain(adegan);
    if (S.hasilT < LAMA_FINIS) return 'finis';
    return S.juara ? 'juara' : 'orbit';
  }

  const pemenang = () => (S.hasil === 'menang' ? 'kawan' : 'lawan');
  /** The bank from which the other boat does not stand before the winner's. */
  const tepiPemenang = () => (S.hasil === 'menang' ? -1 : 1);

  function dasar() {
    const M = SEPARUH - (S.posK + S.posL) / 2 + mundur;
    if (tegak() && S.adu) bidik(0, 14.5, M + 32, 0, 0, M - 11);
    else if (tegak()) bidik(-0.5, 13, M + 29.5, 0.1, 0, M - 11);
    else {
      // In a clash the bows point at the boards, and what is ahead of them would play behind these.
      const sisi = S.adu ? menepi : 1;
      bidik(lerp(-8, -15, sisi), 14, M + lerp(28, 26, sisi), lerp(0.5, 2.5, sisi), 0, M - lerp(2, 4, sisi));
    }
  }

  const BIDIKAN: Record<Bidikan, () => void> = {
    dasar,
    buritan: dasar,
    intro() {
      const k = xPerahu(S, 'kawan');
      const w = smoothstep(1 - S.introT / LAMA_INTRO_PACU, 0, 1);
      bidik(lerp(6, k + 3.5, w), lerp(34, 2.8, w), lerp(-95, -7, w), lerp(-2, k, w), 2.2 * w, lerp(12, 1, w));
    },
    hitung: () => bidik(-10.5, 1.7, -6, 0.5, 1.1, 6),
    depan() {
      const lajur = xPerahu(S, terdepan(S));
      const F = zHaluan(S, terdepan(S));
      const x = 0.4 * lajur + (tegak() ? 4.5 : 7);
      bidik(
        lerp(x, 0, menjauh),
        3.6 + 2.4 * menjauh,
        F - 17 - 21 * menjauh,
        lerp(0.6 * lajur, 0, menjauh),
        1.2 + 2 * menjauh,
        F + 9,
      );
    },
    // From behind, the wave would be a hill that hides the boat it carries.
    ombak() {
      const k = xPerahu(S, 'kawan');
      const buritan = zHaluan(S, 'kawan') + PANJANG_PERAHU_PACU;
      bidik(k - 4.4, 5, buritan - 20, k - 0.4, 3.2, buritan);
    },
    // It rises before Kawan's bow and faces it; in a wide picture it stands beside the boards, not behind them.
    naga() {
      const k = xPerahu(S, 'kawan');
      const haluan = zHaluan(S, 'kawan');
      bidik(k + 3.5, 5.2, haluan + 16.5, k + (tegak() ? 0.5 : 10), tegak() ? 2 : 3, haluan - 18);
    },
    finis: () =>
      bidik(13 * tepiPemenang(), 2.6, -S.panjang - 3, xPerahu(S, pemenang()), 1.4, zHaluan(S, pemenang()) + 6),
    juara() {
      // Further up, the haze would hide the river.
      const a = Math.min(12, S.hasilT - LAMA_FINIS);
      bidik(0, 14 + 4 * a, -S.panjang + 38 + 2 * a, 0, 6, -S.panjang - 20);
    },
    orbit() {
      // To and fro behind the line: all the way round it would meet the gate's pillars.
      const sudut = 0.3 + 0.6 * Math.cos(0.35 * (S.hasilT - LAMA_FINIS));
      const x = xPerahu(S, pemenang());
      const z = zHaluan(S, pemenang()) + SEPARUH;
      bidik(x + 19 * Math.sin(sudut) * tepiPemenang(), 7, z + 19 * Math.cos(sudut), x, 1.4, z);
    },
  };

  function ikutiIsyarat({ gaya, t, u: maju }: IsyaratKamera) {
    const u = Math.min(1, maju);
    const k = xPerahu(S, 'kawan');
    const haluan = zHaluan(S, 'kawan');
    const F = zHaluan(S, terdepan(S));
    if (gaya === 'dekat') tujuan.lerp(sasaran, 0.4 * Math.sin(Math.PI * u));
    else if (gaya === 'bono') {
      const ombak = haluan + PANJANG_PERAHU_PACU + profilOmbakBono(t).jarak;
      bidik(k - 4.6 + 0.6 * u, 2.3 + 0.5 * u, haluan + 3 + 4 * u, k - 0.8, 3.4, ombak + 2);
    } else if (gaya === 'nagaHadang') bidik(k + 3.5, 5.2 - u, haluan + 16.5, k + 0.5, 2, haluan - 18 + 10 * u);
    else if (gaya === 'salip') bidik(0.4, 2.8, F - 13 + 3 * u, -0.3, 1.2, F + 6);
    else bidik(k + 8, 4, haluan + SEPARUH + 6, k, 1.5, haluan + SEPARUH - 6);
  }

  /** Along the river the camera follows faster, or it would lose a boat that is pushed. */
  function kejar(kini: Vector3, ke: Vector3, dt: number) {
    const lintang = Math.min(1, 2.5 * dt);
    kini.set(lerp(kini.x, ke.x, lintang), lerp(kini.y, ke.y, lintang), lerp(kini.z, ke.z, 1 - Math.exp(-8 * dt)));
  }

  /** The base shot holds both sterns, where the best supporters sit, and makes room for a scene behind Kawan's. */
  function update(dt: number, adegan = TANPA_ADEGAN) {
    const kawanTertinggal = (S.posL - S.posK) / 2;
    mundur = MathUtils.damp(mundur, Math.max(-kawanTertinggal, kawanTertinggal + (adegan.diBuritan() ? 8 : 0)), 3, dt);
    const jarak = tegak() ? 1 : 0.6;
    menjauh = MathUtils.damp(menjauh, adegan.diHaluan() ? jarak : 0, 5, dt);
    menepi = MathUtils.damp(menepi, adegan.diHaluan() || adegan.adaNaga() ? 1 : 0, 4, dt);
    const { isyarat, jam } = tampak;
    const bidikan = pilihBidikan(adegan);
    BIDIKAN[bidikan]();
    const menumpang = MENUMPANG.includes(bidikan);
    if (isyarat && !(menumpang && isyarat.gaya === 'dekat')) ikutiIsyarat(isyarat);
    const diambilAlih = isyarat !== null && isyarat.gaya !== 'dekat';
    const ganti = bidikan !== bidikanLalu && (MENUMPANG.includes(bidikanLalu) || !MELUNCUR.includes(bidikan));
    // Without shots of its own a new race would be flown to, back along the whole course.
    const jauh = Math.abs(tujuan.z - letak.z) > 150;
    // If the camera of such a shot lagged, the boat would run into it.
    if (harusPotong || diambilAlih || ganti || jauh || menumpang) {
      letak.copy(tujuan);
      pandang.copy(sasaran);
    } else {
      kejar(letak, tujuan, dt);
      kejar(pandang, sasaran, dt);
    }
    harusPotong = diambilAlih;
    bidikanLalu = bidikan;
    const getar = 0.3 * Math.min(1.2, S.guncang);
    camera.position.set(letak.x + Math.sin(37 * jam) * getar, letak.y + 0.7 * Math.sin(41 * jam + 1) * getar, letak.z);
    camera.lookAt(pandang);
  }

  function ukur() {
    camera.fov = sudutPandang(camera.aspect);
    camera.far = 470;
    camera.updateProjectionMatrix();
    // An off-centre frustum moves the picture down.
    camera.projectionMatrix.elements[9] += ((2 * ruangAtas) / 100) * 0.6;
    camera.projectionMatrixInverse.copy(camera.projectionMatrix).invert();
  }

  return {
    update,
    ukur,
    aturRuangAtas(persen: unknown) {
      ruangAtas = saringReal(persen, 0, 35, 0);
      ukur();
    },
  };
}
