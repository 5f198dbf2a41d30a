import { lebihDariSemua } from '../../runtime/terbesar';
import { namaUji } from '../../shared/aturan/penonton';
import { saringInt } from '../../shared/bersih/saring';
import { AKSI_TANJAKAN, hitungMeterAksi, JENIS_LIKE } from '../../shared/tanjakan/tabel';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type { AduKuat, AntrePendorong, Golongan, KaitTampilan, KeadaanAdu, RuangInti, StAdu } from '../tipe';
import { buatMomenAdu, WAKTU_ADU } from './adu-momen';
import { pilihTeratas } from './teratas';

export { WAKTU_ADU } from './adu-momen';

/** Strength from which each heat level starts. */
const AMBANG_ADU: readonly number[] = [0, 0.01, 3, 7, 18, 45];
export const LABEL_ADU: readonly string[] = ['', 'GESEK!', 'PANAS!', 'MEMBARA!', 'MENDIDIH!', 'PUNCAK!!'];

const TINGKAT_TANPA_BARIS: Readonly<Record<string, number>> = { sapi: 2, mobil: 1, badai: 4, like: 0 };
const TINGKAT_BESAR = 3;
/** Strength of a push for each m/s of the highest push speed, at which all of them push. */
const KUAT_PER_LAJU = 0.4;
const BELUM = -99;

const tingkatAdu = (kind: string) => AKSI_TANJAKAN[kind]?.tingkat ?? TINGKAT_TANPA_BARIS[kind] ?? 1;
const timDari = (g: Golongan): Tim => (g === 'musuh' ? 'mundur' : 'maju');

export const buatSt = (): StAdu => ({
  aktif: false,
  lv: 0,
  lvTampil: 0,
  turunT: 0,
  I: 0,
  fm: 0.5,
  fmHalus: 0.5,
  total: 0,
  m: { maju: 0, mundur: 0 },
  pengirim: { maju: new Map(), mundur: new Map() },
  terakhir: { maju: null, mundur: null },
  besar: { maju: BELUM, mundur: BELUM },
  momen: null,
  momenT: BELUM,
  menangRonde: { maju: 0, mundur: 0 },
  detikLalu: 0,
  acc: {},
  ringT: 0,
});

/** Measures how hard both teams push at once, and stages a duel when it gets hot. */
export function buatAduKuat(G: RuangInti, L: KaitTampilan, antre: AntrePendorong): AduKuat {
  const st = buatSt();
  const aturan = { aduKuat: true, momenAdu: true, bonusAdu: 25 };
  const momen = buatMomenAdu({ G, L, st, aturan, pental: antre.pental });
  const kuat = { maju: 0, mundur: 0 };

  /** Each side's sender with the most metres; the tallies only grow, so that a new one need only beat this. */
  const terkuat = { maju: '', mundur: '' };
  /** Metres of the gift that each side's card would name. */
  const terbesar = { maju: 0, mundur: 0 };

  const bersihkanHitungan = () => {
    for (const tim of DAFTAR_TIM) {
      st.m[tim] = 0;
      st.pengirim[tim].clear();
      terkuat[tim] = '';
    }
  };

  function tambahPengirim(tim: Tim, nama: string, meter: number) {
    if (namaUji(nama)) return;
    const tally = st.pengirim[tim];
    const jumlah = (tally.get(nama) ?? 0) + meter;
    tally.set(nama, jumlah);
    if (jumlah > (tally.get(pengirimTerkuat(tim)) ?? 0)) terkuat[tim] = nama;
  }
  function pengirimTerkuat(tim: Tim) {
    // A restored tally comes without its strongest sender.
    if (!terkuat[tim]) [terkuat[tim] = ''] = pilihTeratas(st.pengirim[tim], 1, (a, b) => a[1] > b[1])[0] ?? [];
    return terkuat[tim];
  }

  function gift(kind: string, n: number, names: readonly string[], ev: string, koin?: number) {
    const meter = hitungMeterAksi(kind, n, koin);
    if (meter <= 0 || JENIS_LIKE.has(kind)) return;
    const tim = timDari(G.timDari(kind));
    // A duel's cards name its big gifts. What comes within ten seconds after a bigger one may not take its place.
    if (!lebihDariSemua(terbesar[tim], meter) || G.t - (st.terakhir[tim]?.t ?? BELUM) > WAKTU_ADU.duel) {
      st.terakhir[tim] = { by: names[0] ?? '', kind, n, ev, t: G.t };
      terbesar[tim] = meter;
    }
    if (st.momen && st.momen.fase !== 'hasil') st.momen.skor[tim] += meter;
    if (tingkatAdu(kind) < TINGKAT_BESAR) return;
    st.besar[tim] = G.t;
    if (G.t - st.besar[tim === 'maju' ? 'mundur' : 'maju'] <= WAKTU_ADU.selang) momen.mulai();
  }

  function ukurKekuatan() {
    kuat.maju = kuat.mundur = 0;
    for (const { bonus, g, rate, n } of G.S.pushes) {
      if (!bonus && !(g === 'musuh' && G.perisai)) kuat[timDari(g)] += Math.abs(rate) * n * KUAT_PER_LAJU;
    }
  }

  /** Adds the metres that came since the last count to the side and to the sender. */
  function hitungMeter() {
    for (const p of G.S.pushes) {
      if (p.aduHitung || p.bonus || !AKSI_TANJAKAN[p.kind]?.dorong) continue;
      const tim = timDari(p.g);
      const total = p.mT ?? hitungMeterAksi(p.kind, p.n);
      const tambah = total - (p.aduM ?? 0);
      st.m[tim] += tambah;
      if (p.by) tambahPengirim(tim, p.by, tambah);
      p.aduM = total;
      p.aduHitung = true;
    }
  }

  /** A higher level shows at once, a lower one after a while below it. */
  function aturLevel(panas: boolean, dt: number) {
    let lv = 0;
    if (panas) while (lv < 5 && st.total >= AMBANG_ADU[lv + 1]) lv++;
    if (lv > st.lv) {
      st.lv = lv;
      st.turunT = 0;
      if (lv > st.lvTampil) {
        st.lvTampil = lv;
        if (lv >= 2) {
          G.suara?.bunyi('naikLv');
          L.adu?.lvNaik?.(lv);
        }
      }
    } else if (lv < st.lv) {
      st.turunT += dt;
      if (st.turunT >= 1.2) {
        st.lv = lv;
        st.turunT = 0;
      }
    } else st.turunT = 0;
    if (!panas) st.lvTampil = st.lv;
  }

  function aturIntensitas(panas: boolean, dt: number) {
    const lv = st.momen ? Math.max(st.lv, st.momen.fase === 'hasil' ? 5 : 4) : st.lv;
    const tuju = aturan.aduKuat && (panas || st.momen) ? lv / 5 : 0;
    st.I += (tuju - st.I) * (1 - Math.exp((tuju > st.I ? -4 : -1.6) * dt));
  }

  function update(dt: number) {
    if (!G.car) return;
    ukurKekuatan();
    const panas = aturan.aduKuat && G.S.fase === 'main' && kuat.maju > 0 && kuat.mundur > 0;
    if (panas && !st.aktif && !st.momen) bersihkanHitungan();
    if (panas || st.momen) hitungMeter();
    st.aktif = panas;
    st.total = kuat.maju + kuat.mundur;
    st.fm = panas ? kuat.maju / st.total : 0.5;
    st.fmHalus += (st.fm - st.fmHalus) * (1 - Math.exp(-2.5 * dt));
    aturLevel(panas, dt);
    if (panas && st.lv >= WAKTU_ADU.lv) momen.mulai();
    momen.update(dt);
    aturIntensitas(panas, dt);
  }

  /** The heaviest kind that a side pushes with right now. */
  function jenisTerkuat(g: Golongan) {
    let hasil = '';
    let tinggi = -1;
    for (const { kind, tim, fase } of antre.aktor) {
      if (fase !== 'dorong' || tim !== g || tingkatAdu(kind) <= tinggi) continue;
      hasil = kind;
      tinggi = tingkatAdu(kind);
    }
    return hasil;
  }
  function keadaanMomen(): KeadaanAdu['momen'] {
    if (!st.momen) return null;
    const { fase, t, skor, kartu, menang, bonus } = st.momen;
    const lewat = fase === 'duel' ? t : fase === 'intro' ? 0 : WAKTU_ADU.duel;
    return {
      fase,
      t: Math.round(t * 10) / 10,
      sisa: Math.max(0, Math.ceil(WAKTU_ADU.duel - lewat)),
      p: Math.min(1, lewat / WAKTU_ADU.duel),
      sJ: Math.round(skor.maju),
      sM: Math.round(skor.mundur),
      kartu,
      menang,
      bonus,
    };
  }

  /** Gifts that are missing to the next level: each adds a push. */
  function giftKurang() {
    if (st.lv < 1 || st.lv > 4) return 0;
    const satuGift = (G.S.aturan.lajuMaks / 3.6) * KUAT_PER_LAJU;
    return Math.max(1, Math.ceil((AMBANG_ADU[st.lv + 1] - st.total) / satuGift));
  }

  const keadaan = (): KeadaanAdu => ({
    on: aturan.aduKuat && (st.aktif || st.momen !== null),
    lv: st.momen ? Math.max(1, st.lv) : st.lv,
    fm: Math.round(st.fmHalus * 1000) / 1000,
    mJ: Math.round(st.m.maju),
    mM: Math.round(st.m.mundur),
    kJ: jenisTerkuat('bantuan'),
    kM: jenisTerkuat('musuh'),
    nJ: pengirimTerkuat('maju'),
    nM: pengirimTerkuat('mundur'),
    butuh: giftKurang(),
    momen: keadaanMomen(),
  });

  return {
    gift,
    update,
    keadaan,
    atur({ aduKuat, momenAdu, bonusAdu }) {
      if (typeof aduKuat === 'boolean') aturan.aduKuat = aduKuat;
      if (typeof momenAdu === 'boolean') aturan.momenAdu = momenAdu;
      if (Number.isFinite(bonusAdu)) aturan.bonusAdu = saringInt(bonusAdu, 0, 100, aturan.bonusAdu);
    },
    reset() {
      st.momen = null;
      for (const tim of DAFTAR_TIM) st.menangRonde[tim] = 0;
      st.aktif = false;
      st.lv = st.lvTampil = st.I = 0;
      bersihkanHitungan();
      L.adu?.reset?.();
    },
    mulaiMomen: momen.mulai,
    st,
    aturan,
  };
}
