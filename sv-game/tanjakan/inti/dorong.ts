import { meterLikeTanjakan } from '../../shared/tanjakan/meter';
import { ALIRAN_LIKE, FISIKA_MOBIL, hitungMeterAksi, JENIS_LIKE, METER_PER_KOIN } from '../../shared/tanjakan/tabel';
import type { Tim } from '../../shared/tim';
import type { Dorongan, KeadaanMobil, PapanPendorong, RuangInti, TangkiDorong } from '../tipe';
import { KALIBRASI_DORONG } from './kalibrasi';
import { BATAS_START, batasMobil } from './mobil';

/** A like push counts at most this many units. */
const MAKS_UNIT_LIKE = 10;
/**
 * Gift pushes of one team that are kept apart. In a flood further ones join the last of their kind: the metres are
 * the same, and a snapshot (at most 5000 pushes) still holds them all.
 */
export const MAKS_DORONGAN_TIM = 100;

type IsiDorongan = Pick<Dorongan, 'kind' | 'g' | 'A' | 'n' | 'rate' | 'm' | 'by'> & Partial<Dorongan>;

/**
 * A new push, or a copy of one. All are made here, with the same fields in the same order, so that the engine's
 * compiled code for the walks over hundreds of them stays valid.
 */
export const buatDorongan = (isi: IsiDorongan): Dorongan => ({
  kind: isi.kind,
  g: isi.g,
  A: isi.A,
  n: isi.n,
  sisa: isi.m === 0 ? 0 : 1,
  rate: isi.rate,
  m: isi.m,
  mT: isi.mT,
  v: isi.v ?? 0,
  by: isi.by,
  bonus: isi.bonus,
  tahan: isi.tahan,
  aduHitung: isi.aduHitung,
  aduM: isi.aduM,
});

/** A push with less left is done, m. */
const HABIS = 1e-6;
/** Less than this is moved in one step, m. */
const SEKALIGUS = 0.002;

export interface AliranDorong {
  /** Adds a gift's push to the round. */
  dorong(kind: string, n: number, names: readonly string[], koin?: number): Dorongan;
  /** Adds likes, as far as the second's quota goes. */
  suka(kind: string, n: number, names: readonly string[], av: string): Dorongan | null;
  /** Display metres of n likes. */
  meterLike(n: number): number;
  /** Moves the car by the pending pushes for one step. */
  alir(dt: number): void;
}

export interface KaitDorong {
  suka: PapanPendorong['suka'];
  akhiri(hasil: 'kalah'): void;
}

/** What one team moves in a step. */
interface LangkahTim {
  tangki: () => TangkiDorong;
  /** Metres left in gift pushes, and how many these are. */
  isi: number;
  banyak: number;
  /** Metres of this step: of the gifts, and of gifts and likes together. */
  gift: number;
  total: number;
}

export function buatAliranDorong(G: RuangInti, kait: KaitDorong): AliranDorong {
  const { S } = G;
  const maju: LangkahTim = { tangki: () => S.tangki.maju, isi: 0, banyak: 0, gift: 0, total: 0 };
  const mundur: LangkahTim = { tangki: () => S.tangki.mundur, isi: 0, banyak: 0, gift: 0, total: 0 };
  // The gift and like pushes of the running step, and the metres that each like push moves. The lists only grow, as
  // an emptied list would be allocated anew in every step; the counts say how much of them is in use.
  const gift: Dorongan[] = [];
  const like: Dorongan[] = [];
  const langkahLike: number[] = [];
  let nGift = 0;
  let nLike = 0;
  const batas: [number, number] = [0, 0];

  const lajuMaks = () => S.aturan.lajuMaks / 3.6;
  const kosongkan = (tangki: TangkiDorong) => {
    tangki.v = tangki.akhir = tangki.isi = 0;
  };

  function meterSatuLike() {
    // The arena of the running round counts; another length waits for the next one.
    const { meterLike, panjangArena } = S.aturan;
    return meterLikeTanjakan({ meterLike, panjangArena: G.track?.panjang ?? panjangArena });
  }

  /** The push that takes in another gift once a team has more than enough of them. */
  function penampung(kind: string, tanda: number) {
    let banyak = 0;
    let sama: Dorongan | undefined;
    for (const p of S.pushes) {
      if (p.m * tanda <= 0 || p.bonus) continue;
      banyak++;
      if (p.kind === kind && !p.tahan) sama = p;
    }
    return banyak >= MAKS_DORONGAN_TIM ? sama : undefined;
  }

  function dorong(kind: string, n: number, names: readonly string[], koin?: number) {
    const g = G.timDari(kind);
    const tanda = g === 'musuh' ? -1 : 1;
    const mT = hitungMeterAksi(kind, n, koin);
    const m = mT * G.FISIK * tanda;
    const by = names[0] ?? '';
    const lama = penampung(kind, tanda);
    if (lama) {
      lama.n += n;
      lama.m += m;
      lama.mT = (lama.mT ?? 0) + mT;
      lama.rate = (lajuMaks() / lama.n) * tanda;
      lama.aduHitung = false;
      lama.by = by || lama.by;
      return lama;
    }
    const A = KALIBRASI_DORONG[kind] * tanda;
    const baru = buatDorongan({ kind, g, A, n, rate: (lajuMaks() / n) * tanda, m, mT, by });
    S.pushes.push(baru);
    return baru;
  }

  /** World metres that the team's likes may still move in this second of the game. */
  function jatahLike(tim: Tim) {
    const { likeJatah } = S;
    const detik = Math.floor(G.t);
    if (likeJatah.d !== detik) {
      likeJatah.d = detik;
      likeJatah.maju = likeJatah.mundur = 0;
    }
    const { likeMaksKoin } = S.aturan;
    return (likeMaksKoin > 0 ? likeMaksKoin : 1) * METER_PER_KOIN * G.FISIK - likeJatah[tim];
  }

  function suka(kind: string, n: number, names: readonly string[], av: string) {
    const g = G.timDari(kind);
    const tanda = g === 'musuh' ? -1 : 1;
    const tim = g === 'musuh' ? 'mundur' : 'maju';
    const mau = n * meterSatuLike();
    const boleh = Math.max(0, Math.min(mau, jatahLike(tim)));
    G.likeDibuang += (mau - boleh) / G.FISIK;
    if (boleh <= 1e-9) return null;
    S.likeJatah[tim] += boleh;
    const mT = boleh / G.FISIK;
    const by = names[0] ?? '';
    if (by) kait.suka(tim, by, mT, n, av);
    const ada = S.pushes.find((p) => p.kind === kind && p.m * tanda > 0);
    if (ada) {
      ada.m += boleh * tanda;
      ada.mT = (ada.mT ?? 0) + mT;
      ada.n = Math.min(MAKS_UNIT_LIKE, ada.n + n);
      ada.rate = (lajuMaks() / ada.n) * tanda;
      ada.aduHitung = false;
      ada.by = by || ada.by;
      return ada;
    }
    const unit = Math.min(MAKS_UNIT_LIKE, n);
    const A = KALIBRASI_DORONG[kind] * tanda;
    const rate = (lajuMaks() / unit) * tanda;
    const baru = buatDorongan({ kind, g, A, n: unit, rate, m: boleh * tanda, mT, by });
    S.pushes.push(baru);
    return baru;
  }

  /** Sorts what flows in this step: gifts into the teams' tanks, likes each by itself. */
  function kumpulkan() {
    maju.isi = maju.banyak = mundur.isi = mundur.banyak = 0;
    nGift = nLike = 0;
    for (const p of S.pushes) {
      const { m } = p;
      if (m === 0 || p.tahan) continue;
      if (m < 0 && G.perisai) p.m = 0;
      else if (JENIS_LIKE.has(p.kind)) like[nLike++] = p;
      else {
        gift[nGift++] = p;
        const sisi = m > 0 ? maju : mundur;
        sisi.isi += Math.abs(m);
        sisi.banyak++;
      }
    }
  }

  function langkahSuka(p: Dorongan, vMaks: number, dt: number) {
    const sisa = Math.abs(p.m);
    const tuju = Math.max(vMaks, sisa / ALIRAN_LIKE.like);
    const percepatan = tuju / ALIRAN_LIKE.ramp;
    const atap = Math.min(tuju, Math.sqrt(2 * percepatan * sisa));
    p.v = atap > p.v ? Math.min(atap, p.v + percepatan * dt) : atap;
    return sisa < SEKALIGUS ? sisa : Math.min(sisa, p.v * dt);
  }

  const langkahIsi = (isi: number, v: number, dt: number) => (isi < SEKALIGUS ? isi : Math.min(isi, v * dt));

  /** Plans a team's gift pushes: they speed up, end within half a minute, and brake to a stop on the last metre. */
  function langkahGift(sisi: LangkahTim, vMaks: number, dt: number) {
    const tangki = sisi.tangki();
    const { isi } = sisi;
    if (isi === 0) {
      kosongkan(tangki);
      return 0;
    }
    const dasar = sisi.banyak >= 2 ? vMaks * 2 : vMaks;
    if (isi > tangki.isi + HABIS) {
      const selesai = Math.max(tangki.akhir, G.t) + (isi - tangki.isi) / dasar;
      tangki.akhir = Math.min(G.t + ALIRAN_LIKE.maks, selesai);
    }
    const perlu = Math.max(dasar, isi / Math.max(0.3, tangki.akhir - G.t));
    const percepatan = Math.max(perlu, vMaks) / ALIRAN_LIKE.ramp;
    const naik = perlu > tangki.v ? Math.min(perlu, tangki.v + percepatan * dt) : perlu;
    tangki.v = Math.min(naik, Math.sqrt(2 * percepatan * isi));
    return langkahIsi(isi, tangki.v, dt);
  }

  /** Both teams flow so that the smaller one holds out against the larger until it is spent. */
  function samakanLaju(vMaks: number, dt: number) {
    const kecil = maju.isi <= mundur.isi ? maju : mundur;
    const besar = kecil === maju ? mundur : maju;
    const laju = Math.max(kecil.tangki().v, 2 * vMaks);
    const lajuBesar = laju + (besar.isi - kecil.isi) / (kecil.isi / laju + 1);
    kecil.tangki().v = laju;
    besar.tangki().v = lajuBesar;
    kecil.gift = langkahIsi(kecil.isi, laju, dt);
    besar.gift = langkahIsi(besar.isi, lajuBesar, dt);
  }

  /** How far the car may be pushed in this step, m. */
  function ruangGeser(car: KeadaanMobil, arah: number, dt: number) {
    const atap = G.lajuNyataMaks();
    const ruang = atap > 0 ? Math.max(0, atap - Math.max(0, arah * car.vx)) * dt : Number.POSITIVE_INFINITY;
    if (arah > 0 || S.fase !== 'siap') return ruang;
    // The start wall takes no harm before GO: what would press on it is kept until then.
    return Math.min(ruang, Math.max(0, batasMobil(car, batas)[0] - (G.batasStart ?? BATAS_START)));
  }

  /** The share of the leading side's steps for which there is room. */
  function batasiLaju(dt: number) {
    S.lajuTertahan = false;
    const bersih = maju.total - mundur.total;
    if (bersih === 0 || !G.car) return 1;
    const boleh = ruangGeser(G.car, Math.sign(bersih), dt);
    if (Math.abs(bersih) - boleh <= 1e-9) return 1;
    S.lajuTertahan = true;
    // Not the total less what is too much: beside a huge push the metres of a step would be lost in rounding.
    return (Math.min(maju.total, mundur.total) + boleh) / Math.max(maju.total, mundur.total);
  }

  const kurangi = (p: Dorongan, langkah: number) => {
    p.m -= Math.sign(p.m) * langkah;
    if (Math.abs(p.m) < HABIS) p.m = 0;
  };

  /** Takes each side's gift metres off its pushes, in proportion to what they have left. */
  function bagiGift() {
    const bagianMaju = maju.isi > 0 ? maju.gift / maju.isi : 0;
    const bagianMundur = mundur.isi > 0 ? mundur.gift / mundur.isi : 0;
    if (bagianMaju > 0 || bagianMundur > 0) {
      for (let i = 0; i < nGift; i++) {
        const { m } = gift[i];
        kurangi(gift[i], Math.abs(m) * (m > 0 ? bagianMaju : bagianMundur));
      }
    }
    maju.tangki().isi = maju.isi - maju.gift;
    mundur.tangki().isi = mundur.isi - mundur.gift;
  }

  /** Shifts the car along the road; over falling ground a car in the air keeps its height. */
  function geser(dx: number) {
    const { car, track } = G;
    if (!car || !track || dx === 0) return;
    const naik = track.h(car.x + dx) - track.h(car.x);
    car.x += dx;
    if (naik > 0 || car.kontak > 0) car.y += naik;
  }

  /** The car is pressed against the start wall or the road's end. */
  function tekanUjung() {
    const { car, track } = G;
    if (!car || !track) return;
    const mulai = G.batasStart ?? BATAS_START;
    const himpit = mulai - batasMobil(car, batas)[0];
    if (!S.jebol && himpit > 0) {
      geser(himpit);
      car.ditembok = true;
      car.vx = Math.max(0, car.vx);
      if (S.fase === 'main') S.hp -= himpit;
      if (S.hp <= 0) {
        S.hp = 0;
        if (S.fase === 'main' && !G.tahanAkhir?.('tembok')) {
          S.jebol = true;
          kait.akhiri('kalah');
        }
      }
    }
    const lebih = batasMobil(car, batas)[1] - track.ujung;
    if (lebih > 0) {
      if (S.fase === 'main') G.tekanFinis?.(lebih);
      geser(-lebih);
      car.vx = Math.min(0, car.vx);
    }
  }

  function alir(dt: number) {
    const { car } = G;
    if (!car) return;
    const vMaks = lajuMaks();
    kumpulkan();
    maju.gift = langkahGift(maju, vMaks, dt);
    mundur.gift = langkahGift(mundur, vMaks, dt);
    if (G.perangSisa && maju.isi > 0 && mundur.isi > 0) samakanLaju(vMaks, dt);
    maju.total = maju.gift;
    mundur.total = mundur.gift;
    for (let i = 0; i < nLike; i++) {
      langkahLike[i] = langkahSuka(like[i], vMaks, dt);
      (like[i].m > 0 ? maju : mundur).total += langkahLike[i];
    }
    const pimpin = maju.total > mundur.total ? maju : mundur;
    const bagian = batasiLaju(dt);
    pimpin.gift *= bagian;
    // Metres that wait for GO do not make up for the time.
    if (S.fase === 'siap' && S.lajuTertahan) pimpin.tangki().akhir += dt;
    for (let i = 0; i < nLike; i++) {
      const sisi = like[i].m > 0 ? maju : mundur;
      kurangi(like[i], langkahLike[i] * (sisi === pimpin ? bagian : 1));
    }
    bagiGift();
    pimpin.total *= bagian;
    const pindah = maju.total - mundur.total;
    if (pindah === 0) {
      S.vGeser = 0;
      return;
    }
    const awal = car.x;
    geser(pindah);
    tekanUjung();
    const nyata = car.x - awal;
    for (const roda of car.roda) roda.putar += nyata / FISIKA_MOBIL.rodaR;
    S.vGeser = nyata / dt;
  }

  return { dorong, suka, meterLike: (n) => (n * meterSatuLike()) / G.FISIK, alir };
}
