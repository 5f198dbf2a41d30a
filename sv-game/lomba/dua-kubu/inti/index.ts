import { bulatkan, keRekam, type Rekam, saringInt } from '../../../shared/bersih/saring';
import { cleanAngkaDuaKubu, cleanTingkatDuaKubu } from '../../../shared/dua-kubu';
import { DAFTAR_TIM, perTim, type Tim, timLawan } from '../../../shared/tim';
import { nolPerTim } from '../../mesin/inti/keadaan';
import { buatPemancar } from '../../mesin/inti/peristiwa';
import { TOLERANSI } from '../../mesin/tetapan';
import type { Titipan } from '../../mesin/titipan';
import { jumlahLaju, meterTertunda, siram } from './arus';
import { keSisa, langkahFase, paksaMulai, rondeBaru, sisaDetik } from './fase';
import { keadaanAwal, type OpsiIntiDuaKubu, panjangLomba, sisaTahan, sisiSah } from './keadaan';
import { buatUrutPendukung, podium3, podiumTim } from './pendukung';
import { sambut, titip, ulangiLomba } from './pindah';
import { bacaSalinan, salin } from './salinan';
import { terima } from './terima';
import type { KeadaanDuaKubu, PeristiwaDuaKubu, RuangDuaKubu, StatusDuaKubu } from './tipe';

export { MAKS_ARUS_DUAKUBU } from './arus';
export { JEDA_HITUNG_SIAP_DUAKUBU, LAMA_SIAP_DUAKUBU, sisiSah } from './keadaan';
export { MAKS_PENDUKUNG_DUAKUBU } from './pendukung';
export type * from './tipe';

export type IntiDuaKubu = ReturnType<typeof buatIntiDuaKubu>;

function status(S: KeadaanDuaKubu): StatusDuaKubu {
  const tahan = (tim: Tim) => Math.max(0, Math.ceil(sisaTahan(S, tim) - TOLERANSI));
  return {
    cara: 'duakubu',
    fase: S.fase,
    ronde: S.ronde,
    sisa: S.fase === 'lomba' ? sisaDetik(S) : S.fase === 'siap' ? S.A.durasi : 0,
    gap: bulatkan(S.gap, 1) || 0,
    winMaju: S.win.maju,
    winMundur: S.win.mundur,
    tahanMaju: tahan('maju'),
    tahanMundur: tahan('mundur'),
    dorongMaju: Math.round(S.kirim.maju),
    dorongMundur: Math.round(S.kirim.mundur),
    pendukungMaju: S.anggota.maju,
    pendukungMundur: S.anggota.mundur,
  };
}

/**
 * The rules of the two-camp race. Both sides reach the finish with the clock; pushes and holds decide who is ahead then.
 * `S` stays the same object, but the records inside it are replaced: read them when they are needed.
 */
export function buatIntiDuaKubu(opsi: OpsiIntiDuaKubu = {}) {
  const { on, pancar } = buatPemancar<PeristiwaDuaKubu>();
  const S = keadaanAwal(opsi);
  const ruang: RuangDuaKubu = { S, pancar, versi: 0 };
  let siapDitahan = false;

  function ganti(baru: KeadaanDuaKubu) {
    Object.assign(S, baru);
    ruang.versi++;
  }

  const ditahan = (tim: Tim) => sisaTahan(S, tim) > 0;
  const tertunda = () => perTim((tim) => meterTertunda(S, tim));

  return {
    S,
    SISI: DAFTAR_TIM,
    on,
    lawan: timLawan,
    ditahan,
    tertunda,
    langkah(dt: number) {
      if (!(dt > 0 && Number.isFinite(dt))) return;
      S.now += dt;
      if (!siapDitahan || S.fase !== 'siap') langkahFase(ruang, dt);
    },
    /** Keeps the ready phase from running, while the page waits for its rules or shows its loading screen. */
    tahanSiap(tahan: boolean) {
      siapDitahan = tahan;
    },
    /** Takes a `MasukanDuaKubu`, and cleans it; null for anything else. */
    terima: (masuk: unknown) => terima(ruang, masuk),
    rondeBaru: () => rondeBaru(ruang),
    paksaMulai: () => paksaMulai(ruang),
    /** Moves the race clock ahead, so that so many seconds are left. */
    keSisa: (detik: number) => keSisa(S, detik),
    siram: () => siram(S),
    status: () => status(S),
    potret: () => salin(S),
    pulih(catatan: unknown): boolean {
      const baru = bacaSalinan(catatan, keadaanAwal(opsi));
      if (baru) ganti(baru);
      return baru !== null;
    },
    titip: () => titip(S),
    sambut: (titipan: readonly Titipan[], aturan: Rekam) => sambut(ruang, titipan, aturan),
    ulangi: () => ulangiLomba(ruang),
    urutPendukung: buatUrutPendukung(ruang),
    podium3: () => podium3(S),
    podiumTim: () => podiumTim(S),
    sisaTahan: (tim: Tim) => sisaTahan(S, tim),
    lajuDorong: (tim: Tim) => (sisiSah(tim) && S.fase === 'lomba' && !ditahan(tim) ? jumlahLaju(S, tim) : 0),
    /** A running race keeps its length. */
    atur(aturan: unknown) {
      S.A = cleanAngkaDuaKubu({ ...S.A, ...keRekam(aturan) });
      if (S.fase !== 'lomba') Object.assign(S, panjangLomba(S.A));
      return S.A;
    },
    aturTangga(papan: unknown) {
      S.T = cleanTingkatDuaKubu(papan);
      return S.T;
    },
    /** A team's size as the service counts it. Without a live it has none to count. */
    aturAnggota(tim: Tim, banyak: number) {
      S.anggotaDiberi ||= banyak > 0;
      if (S.anggotaDiberi) S.anggota[tim] = banyak;
    },
    setWin(win: unknown) {
      const isi = keRekam(win);
      for (const tim of DAFTAR_TIM) {
        if (isi[tim] !== undefined) S.win[tim] = saringInt(isi[tim], 0, Number.MAX_SAFE_INTEGER, 0);
      }
    },
    resetWin() {
      S.win = nolPerTim();
      S.seri = 0;
    },
    akun: () => ({ ...structuredClone(S.akun), tertunda: tertunda() }),
    /** 0 while the lead is made of nothing but delivered metres and holds. */
    selisihBuku() {
      const { alir, geser, buang } = S.akun;
      return S.gap - (alir.maju - alir.mundur + (geser.maju - geser.mundur) - buang);
    },
    reset() {
      ganti(keadaanAwal(opsi));
      pancar({ e: 'reset' });
    },
  };
}
