import { antrekanGift } from '../../runtime/terbesar';
import { fmtAngka } from '../../shared/angka';
import { fotoPenonton, gambar, namaPenonton } from '../bersama/penonton';
import { el, kotak, lukis, type Simpul } from '../bersama/simpul';
import { teksKali } from './panel';
import type { Efek, Tangga } from './pesan';

const KARTU_MAKS = 4;
const TAMPIL_MS = 4200;
const KELUAR_MS = 450;
/** The card of a gift from this price on makes room for another one only when it could be read. */
const KOIN_BESAR = 99;
const BACA_MS = 2000;
const ANTRE_MAKS = 20;

interface Kartu {
  nomor: number;
  /** Viewer, gift and side: a gift with the key of a card that stands is added to it. */
  kunci: string;
  efek: Efek;
  teks: string;
  jumlah: number;
  koin: number;
  mulai: number;
  keluar: boolean;
  jadwal?: ReturnType<typeof setTimeout>;
}

interface GiftMenunggu {
  efek: Efek;
  tangga: Tangga | null;
  sejak: number;
}

const koinGift = ({ efek }: GiftMenunggu) => efek.koin;
const lamaTunggu = ({ sejak }: GiftMenunggu) => (performance.now() - sejak) / 1000;

function teksAksi({ pecah, label }: Efek, tangga: Tangga | null): string {
  if (pecah.length === 0) return label;
  const semua = tangga ? [...tangga.maju, ...tangga.ganggu] : [];
  return pecah
    .slice(0, 2)
    .flatMap(({ id, n }) => {
      const baris = semua.find((satu) => satu.id === id);
      return baris ? [`${baris.ikon} ${baris.label}${teksKali(n)}`] : [];
    })
    .join(' + ');
}

function gambarKartu({ nomor, efek, teks, jumlah, keluar }: Kartu): Simpul {
  const { by, jenis, gift } = efek;
  const isi = kotak(
    ['kartu', jenis, keluar && 'keluar'],
    fotoPenonton({ nama: by.name, avatar: by.avatar }),
    kotak('teks', namaPenonton(by.name), el('small', '', `${jenis === 'maju' ? '▲' : '▼'} ${teks}`)),
    gambar('gambar-gift', gift.img),
    // Coins that are kept for later have run nothing yet.
    efek.pecah.length > 0 && el('b', 'jumlah', `×${fmtAngka(jumlah)}`),
  );
  return { ...isi, kunci: String(nomor) };
}

/** The column of cards that say who sent what. */
export function buatKartuAksi(slot: HTMLElement) {
  /** Oldest first. A key is looked for only here, so a card that is gone cannot take a gift. */
  let semua: Kartu[] = [];
  let nomor = 0;
  /** Gifts that wait until a card may make room. */
  let antre: GiftMenunggu[] = [];
  let jadwalAntre: ReturnType<typeof setTimeout> | undefined;

  const lukisSemua = () => lukis(slot, ...semua.map(gambarKartu));

  function buang(daftar: readonly Kartu[]) {
    for (const { jadwal } of daftar) clearTimeout(jadwal);
    semua = semua.filter((kartu) => !daftar.includes(kartu));
    lukisSemua();
  }

  function akhiri(kartu: Kartu) {
    kartu.keluar = true;
    kartu.jadwal = setTimeout(buang, KELUAR_MS, [kartu]);
    lukisSemua();
  }

  function tunggu(efek: Efek, tangga: Tangga | null, sejak: number, ms: number) {
    antrekanGift(antre, { efek, tangga, sejak }, koinGift, lamaTunggu);
    antre.splice(ANTRE_MAKS);
    jadwalAntre ??= setTimeout(lanjutkan, ms);
  }

  function lanjutkan() {
    jadwalAntre = undefined;
    for (const satu of antre.splice(0)) tambah(satu.efek, satu.tangga, satu.sejak);
  }

  function tambah(efek: Efek, tangga: Tangga | null, sejak = performance.now()) {
    const kunci = `${efek.by.name}|${efek.gift.name}|${efek.jenis}`;
    let kartu = semua.find((satu) => satu.kunci === kunci && !satu.keluar);
    if (!kartu) {
      const mulai = performance.now();
      const tampil = semua.filter(({ keluar }) => !keluar);
      const lama = tampil.length < KARTU_MAKS ? undefined : (tampil.find(({ koin }) => koin < KOIN_BESAR) ?? tampil[0]);
      const sisa = lama && lama.koin >= KOIN_BESAR ? lama.mulai + BACA_MS - mulai : 0;
      if (sisa > 0) return tunggu(efek, tangga, sejak, sisa);
      if (lama) buang([lama]);
      kartu = { nomor: nomor++, kunci, efek, teks: '', jumlah: 0, koin: 0, mulai, keluar: false };
      semua.push(kartu);
    }
    kartu.jumlah += efek.repeat;
    kartu.koin += efek.koin;
    Object.assign(kartu, { efek, teks: teksAksi(efek, tangga) });
    clearTimeout(kartu.jadwal);
    kartu.jadwal = setTimeout(akhiri, TAMPIL_MS, kartu);
    lukisSemua();
  }

  return {
    tambah,
    kosongkan() {
      clearTimeout(jadwalAntre);
      jadwalAntre = undefined;
      antre = [];
      buang(semua);
    },
  };
}
