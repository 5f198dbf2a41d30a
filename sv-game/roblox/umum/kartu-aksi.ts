import { fmtAngka } from '../../shared/angka';
import { fotoPenonton, gambar, namaPenonton } from '../bersama/penonton';
import { el, kotak, lukis, type Simpul } from '../bersama/simpul';
import { teksKali } from './panel';
import type { Efek, Tangga } from './pesan';

const KARTU_MAKS = 4;
const TAMPIL_MS = 4200;
const KELUAR_MS = 450;

interface Kartu {
  nomor: number;
  /** Viewer, gift and side: a gift with the key of a card that stands is added to it. */
  kunci: string;
  efek: Efek;
  teks: string;
  jumlah: number;
  keluar: boolean;
  jadwal?: ReturnType<typeof setTimeout>;
}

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

  function tambah(efek: Efek, tangga: Tangga | null) {
    const kunci = `${efek.by.name}|${efek.gift.name}|${efek.jenis}`;
    let kartu = semua.find((satu) => satu.kunci === kunci && !satu.keluar);
    if (!kartu) {
      kartu = { nomor: nomor++, kunci, efek, teks: '', jumlah: 0, keluar: false };
      semua.push(kartu);
    }
    Object.assign(kartu, { efek, teks: teksAksi(efek, tangga), jumlah: kartu.jumlah + efek.repeat });
    clearTimeout(kartu.jadwal);
    kartu.jadwal = setTimeout(akhiri, TAMPIL_MS, kartu);
    buang(semua.filter(({ keluar }) => !keluar).slice(0, -KARTU_MAKS));
  }

  return { tambah, kosongkan: () => buang(semua) };
}
