import './kolom.css';
import './panggung.css';
import { jepitNilai, potongTeks, saringUrlHttps } from '../../../runtime/keadaan/jepit';
import { jepit, keDaftar, keRekam } from '../../../shared/bersih/saring';
import { AKSI_ZOMBI, adalahKindZombi } from '../../../shared/zombi/aksi';
import { jenisDariKind } from '../../inti/gratis';
import { penulisKelas, tambah } from '../elemen';
import { amatiUkuran, PITA_ATAS, type UkuranHud } from '../ukuran';
import { buatAntrean, MAKS_PER_TIM, type Putusan } from './antrean';
import type { Lingkungan } from './bagian';
import { buatKolom, CELAH_KOLOM, KOLOM_MAKS } from './kolom';
import { satuanKartu } from './letak';
import { buatPanggung } from './panggung';
import {
  bersihkanPermintaan,
  bersihkanSuka,
  type EntriKartu,
  membawaJeda,
  type PermintaanKartuZombi,
  type PermintaanSukaZombi,
  timPermintaan,
  wajibDisebut,
} from './permintaan';
import { buatPengisiStiker, type SumberGambar } from './stiker';
import { buatBukuSuka } from './suka';

type KartuPotret = Pick<EntriKartu, 'kind' | 'tingkat' | 'meter' | 'nama' | 'av' | 'n' | 'ditunda'>;

export interface KartuAksiZombi {
  tampil(permintaan: PermintaanKartuZombi): void;
  kartuLike(permintaan: PermintaanSukaZombi): void;
  /** `usai`: the round is over, and the ribbons make way for its ending. */
  update(dt: number, usai?: boolean): void;
  /** A big card is entering or holding. */
  aktif(): boolean;
  akhiriJeda(): void;
  /** Who gave much and has not been read yet, for a page that is loaded anew. */
  belumDibaca(): KartuPotret[];
  pulih(kartu: unknown): void;
}

const BARU_PER_UPDATE = 2;
const POTRET_MAKS = 2 * (MAKS_PER_TIM + 8);
/** From so many requests a second, a team's tier gets a new card only after this many seconds. */
const LAJU_BANJIR = 100;
const JARAK_BANJIR = 0.35;
/** So many gifts of a team may wait for its big card, for so many seconds. */
const PENUNGGU_MAKS = 2;
const TUNGGU_MAKS = 14;

/** Sideways the columns begin under the ribbons, and leave so much under them, also with touch buttons. */
const AWAL_LANSKAP = 110;
const SISA_LANSKAP = { sentuh: 19, biasa: 4 };

function kapasitasKolom(hud: UkuranHud, sentuh: boolean): number {
  const { tinggi, u, atas, lanskap } = hud;
  const us = satuanKartu(hud);
  const awal = Math.max(atas + PITA_ATAS * u, lanskap ? AWAL_LANSKAP * u : 0);
  const akhir = lanskap ? tinggi - SISA_LANSKAP[sentuh ? 'sentuh' : 'biasa'] * u : 134 * u;
  const ruang = akhir - awal;
  return jepit(Math.floor((ruang + CELAH_KOLOM * us) / ((11 + CELAH_KOLOM) * us)), 1, KOLOM_MAKS);
}

/** Above the lower lane there is no room for a duel's stickers. */
const sempit = ({ u, atas, lanskap }: UkuranHud) => !lanskap && (134 + 8 - 22) * u - atas < 30 * u;

/** The cards that announce the viewers' actions, inside the HUD's root. Under a flood they merge, fold and shed. */
export function buatKartuAksiZombi(akar: HTMLElement, { gambar }: { gambar?: SumberGambar } = {}): KartuAksiZombi {
  const lapis = tambah(akar, 'zb-kartu');
  const elPanggung = tambah(lapis, 'zb-panggung');
  const ukuran = amatiUkuran(akar, (baru) => elPanggung.classList.toggle('zb-sempit', sempit(baru)));
  const lingkungan: Lingkungan = { jam: 0, nanti: [], isiStiker: buatPengisiStiker(gambar) };
  const kapasitas = () => kapasitasKolom(ukuran, akar.classList.contains('zb-sentuh'));
  const kolom = {
    lapar: buatKolom(lapis, 'lapar', lingkungan, kapasitas),
    kebun: buatKolom(lapis, 'kebun', lingkungan, kapasitas),
  };
  const panggung = buatPanggung(elPanggung, lingkungan, ukuran, kolom);
  const bukuSuka = buatBukuSuka(kolom, lingkungan);
  const antrean = buatAntrean();
  const tandaiUsai = penulisKelas(elPanggung, 'zb-usai');
  const tandaiPita = penulisKelas(akar, 'zb-ada-pita');
  const tandaiJeda = penulisKelas(elPanggung, 'zb-pita-jeda');
  /** By tier, the clock at its last card. */
  const terakhir = { lapar: new Float64Array(11).fill(-9), kebun: new Float64Array(11).fill(-9) };
  const penunggu = { lapar: 0, kebun: 0 };
  const arus = { laju: 0, banyak: 0, sejak: 0 };

  /** Counts an entry among the other gifts of a card that shows. */
  function lipat(entri: EntriKartu): boolean {
    const kartu = panggung.penampung(entri) ?? kolom[entri.tim].penampung();
    if (kartu) kartu.lain += entri.n + entri.lain;
    return kartu !== undefined;
  }

  /** Adds an entry to a card of the same sender that shows or waits; a nameless one to any. */
  function serap(entri: EntriKartu): boolean {
    if (!entri.nama) return lipat(entri);
    return panggung.gabung(entri) || kolom[entri.tim].gabung(entri) || antrean.gabung(entri);
  }

  function tampilkan(entri: EntriKartu): Putusan {
    const { tim, tingkat, ditunda, masuk } = entri;
    if (!ditunda && tingkat >= 5) {
      if (panggung.tampilBesar(entri)) return 'tampil';
      if (penunggu[tim] < PENUNGGU_MAKS && lingkungan.jam - masuk < TUNGGU_MAKS) return 'tunggu';
    }
    if (!ditunda && tingkat >= 3 && panggung.tampilSamping(entri)) return 'tampil';
    if (kolom[tim].tampilGift(entri, 'pop')) return 'tampil';
    if (wajibDisebut(entri)) return 'tunggu';
    lipat(entri);
    return 'selesai';
  }

  function putuskan(entri: EntriKartu): Putusan {
    const { tim, tingkat } = entri;
    const terlaluRapat = arus.laju >= LAJU_BANJIR && lingkungan.jam - terakhir[tim][tingkat] < JARAK_BANJIR;
    if (terlaluRapat && !wajibDisebut(entri) && !membawaJeda(entri) && lipat(entri)) return 'selesai';
    const putusan = tampilkan(entri);
    if (putusan === 'tampil') terakhir[tim][tingkat] = lingkungan.jam;
    if (putusan === 'tunggu') penunggu[tim]++;
    return putusan;
  }

  const kartuLike = (minta: PermintaanSukaZombi) => bukuSuka.catat(bersihkanSuka(minta));

  function tampil(minta: PermintaanKartuZombi) {
    const { kind } = minta;
    if (!adalahKindZombi(kind)) return;
    if (minta.khusus || AKSI_ZOMBI[kind].khusus) {
      kartuLike({ ...minta, tim: timPermintaan(kind, minta), jenis: jenisDariKind(kind) });
      return;
    }
    const entri = bersihkanPermintaan(kind, minta);
    const kolomTim = kolom[entri.tim];
    arus.banyak++;
    if (membawaJeda(entri)) {
      // Who outdoes the sender for whom the race stands still takes the pause over.
      antrean.hapusJeda(kind);
      const terputus = panggung.lepasJeda(kind);
      if (terputus) antrean.masukkan({ ...terputus, jeda: 0, masuk: lingkungan.jam });
    }
    if (minta.jalan && !entri.ditunda && (antrean.jalankan(entri) || kolomTim.jalankan(entri))) return;
    if (!membawaJeda(entri) && serap(entri)) return;
    entri.masuk = lingkungan.jam;
    antrean.masukkan(entri);
  }

  function update(lewat: number, usai = false) {
    const dt = jepit(lewat || 0, 0, 0.25);
    for (const kerja of lingkungan.nanti) kerja();
    lingkungan.nanti.length = 0;
    lingkungan.jam += dt;
    const selang = lingkungan.jam - arus.sejak;
    if (selang >= 0.5) Object.assign(arus, { laju: arus.banyak / selang, banyak: 0, sejak: lingkungan.jam });
    penunggu.lapar = penunggu.kebun = 0;
    antrean.salurkan(BARU_PER_UPDATE, putuskan);
    panggung.update(dt, usai);
    tandaiUsai(usai);
    tandaiPita(!usai && !ukuran.lanskap && panggung.adaPita());
    tandaiJeda(panggung.adaPitaJeda());
    if (selang >= 0.5) bukuSuka.sapu();
    kolom.lapar.update(dt);
    kolom.kebun.update(dt);
  }

  return {
    tampil,
    kartuLike,
    update,
    aktif: panggung.adaBesar,
    akhiriJeda() {
      antrean.hapusJeda();
      panggung.akhiriJeda();
    },
    belumDibaca: () =>
      [
        // A pause's card is shown anew with the pause.
        ...antrean.daftar.filter((entri) => !membawaJeda(entri)),
        ...[panggung, kolom.lapar, kolom.kebun].flatMap((tempat) => tempat.belumDibaca()),
      ]
        .filter(wajibDisebut)
        .map(({ kind, tingkat, meter, nama, av, n, ditunda }) => ({ kind, tingkat, meter, nama, av, n, ditunda })),
    pulih(kartu) {
      for (const { kind, tingkat, meter, nama, av, n, ditunda } of keDaftar(kartu).slice(0, POTRET_MAKS).map(keRekam)) {
        if (!adalahKindZombi(kind)) continue;
        const pengirim = { nama: potongTeks(nama), av: saringUrlHttps(av), n: Number(n), ditunda: ditunda === true };
        tampil({ kind, tingkat: Number(tingkat), meter: jepitNilai(meter), ...pengirim, jeda: 0 });
      }
    },
  };
}
