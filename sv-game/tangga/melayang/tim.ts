import type { PesanTim } from '../../runtime/sambungan';
import { adalahRekam, type Rekam, teksSaja } from '../../shared/bersih/saring';
import { urutPendukungM } from '../../shared/tangga/pendukung';
import { DAFTAR_SISI, type PerSisi, type Sisi, timDariSisi } from '../../shared/tangga/sisi';
import type { AnggotaBaru } from '../game/tipe';
import { TANPA_NAMA } from '../inti/keadaan-awal';
import type { IntiMelayang } from '../inti/melayang';
import { keadaanTangga as S } from '../keadaan';
import { catatGabung } from './hud/kabar-gabung';
import { keadaanMelayang } from './keadaan';
import type { PendukungM, PendukungTim } from './penonton/tipe';

/** Supporters shown of each team. */
const TOP_TIM_M = 5;
/** Frames for which a ranking is good. */
const UMUR_PERINGKAT = 4;
/** How the name of a crowd that was folded into one sender begins. */
const NAMA_ROMBONGAN = `${TANPA_NAMA} dkk`;

export interface TimMelayang {
  /** A team message; `baru` is announced unless it came with the page's first one. True when it was. */
  terima(pesan: PesanTim, baru: AnggotaBaru | null, pertama: boolean): boolean;
  /** Whom each team shows, and how many more it has. */
  pendukung(): PerSisi<PendukungTim>;
}

function anggotaTim(sisi: Sisi): PendukungM[] {
  const anggota: PendukungM[] = [];
  for (const nama in S.roster) {
    const { tim, koin, t, av, gabungT } = S.roster[nama];
    if (tim !== timDariSisi(sisi) || nama === TANPA_NAMA || nama.startsWith(NAMA_ROMBONGAN)) continue;
    anggota.push({ nama, koin, t, av: av || (S.fotoNama.get(nama) ?? ''), gabung: gabungT });
  }
  return anggota;
}

/** The two teams as the service and the core's roster know them. */
export function buatTimMelayang(inti: IntiMelayang): TimMelayang {
  const timServer: PerSisi = { naik: 0, turun: 0 };
  let caraTim: Rekam = {};
  let peringkat: PerSisi<PendukungTim> | null = null;
  let bingkaiPeringkat = 0;

  function daftarkan(sisi: Sisi, kabar: unknown) {
    if (!adalahRekam(kabar)) return;
    timServer[sisi] = Math.max(0, Number(kabar.n) || 0);
    if (!Array.isArray(kabar.akhir)) return;
    for (const { nama, av } of kabar.akhir.filter(adalahRekam)) inti.setTim(nama, timDariSisi(sisi), av);
  }

  function umumkan(baru: AnggotaBaru, namaRoster = '') {
    const entri = S.roster[namaRoster];
    if (entri) entri.gabungT = S.now;
    const akhiran = baru.tim === 'mundur' ? 'Mundur' : 'Maju';
    catatGabung(baru, teksSaja(caraTim[`img${akhiran}`]), teksSaja(caraTim[`kata${akhiran}`]));
  }

  const urutkan = (sisi: Sisi) => urutPendukungM(anggotaTim(sisi), TOP_TIM_M, timServer[sisi]);

  return {
    terima(pesan, baru, pertama) {
      if (adalahRekam(pesan.cara)) caraTim = pesan.cara;
      for (const sisi of DAFTAR_SISI) daftarkan(sisi, pesan[timDariSisi(sisi)]);
      if (!baru) return false;
      const terdaftar = inti.setTim(baru.nama, baru.tim, baru.av);
      if (!pertama) umumkan(baru, terdaftar?.nama);
      return !pertama;
    },
    pendukung() {
      const umur = S.frameN - bingkaiPeringkat;
      if (peringkat && umur >= 0 && umur < UMUR_PERINGKAT) return peringkat;
      bingkaiPeringkat = S.frameN;
      peringkat = { naik: urutkan('naik'), turun: urutkan('turun') };
      keadaanMelayang.penontonM = { naik: peringkat.naik.tampil, turun: peringkat.turun.tampil };
      return peringkat;
    },
  };
}
