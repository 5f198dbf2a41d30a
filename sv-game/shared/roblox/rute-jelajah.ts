// The loop of the long run: its zones and its shape on the map.

/** Studs of one lap. */
export const PANJANG = 9000;

export interface ZonaJelajah {
  id: string;
  nama: string;
  ikon: string;
  warna: string;
  /** Studs along the lap; the first zone begins before the start. */
  dari: number;
  ke: number;
}

export const ZONA: readonly ZonaJelajah[] = [
  { id: 'stadion', nama: 'Stadion', ikon: '🏟️', warna: '#e5484d', dari: -350, ke: 350 },
  { id: 'hutan', nama: 'Hutan Tropis', ikon: '🌴', warna: '#2e9e5b', dari: 350, ke: 2500 },
  { id: 'gunung', nama: 'Gunung Salju', ikon: '🏔️', warna: '#7cb4f0', dari: 2500, ke: 4650 },
  { id: 'desa', nama: 'Desa & Sawah', ikon: '🌾', warna: '#d69a28', dari: 4650, ke: 6800 },
  { id: 'pantai', nama: 'Pantai & Laut', ikon: '🌊', warna: '#1fb5d2', dari: 6800, ke: 8650 },
];

/** The zone of a position in any lap. */
export function zonaDi(stud: number): ZonaJelajah {
  const posisi = ((stud % PANJANG) + PANJANG) % PANJANG;
  return ZONA.find(({ dari, ke }) => posisi >= dari && posisi < ke) ?? ZONA[0];
}

interface Titik {
  x: number;
  y: number;
}

/** The waves that bend a circle into the loop. */
const LEKUK: readonly (readonly [tinggi: number, kali: number, fase: number])[] = [
  [0.22, 2, 0.6],
  [0.12, 3, 2.4],
  [0.07, 5, 4.1],
  [0.04, 7, 1.3],
];
const RUAS = 2000;

function titikLekuk(sudut: number): Titik {
  const jari = LEKUK.reduce((jumlah, [tinggi, kali, fase]) => jumlah + tinggi * Math.sin(kali * sudut + fase), 1);
  return { x: Math.cos(sudut) * jari, y: Math.sin(sudut) * jari };
}

/** Points that lie equally far apart along a line. */
function ratakan(garis: readonly Titik[], jumlah: number): Titik[] {
  const panjang = garis.slice(1).map(({ x, y }, i) => Math.hypot(x - garis[i].x, y - garis[i].y));
  const total = panjang.reduce((a, b) => a + b);
  let ruas = 0;
  let ditempuh = 0;
  return Array.from({ length: jumlah }, (_, i) => {
    const tujuan = (i / jumlah) * total;
    while (ruas < panjang.length - 1 && ditempuh + panjang[ruas] < tujuan) ditempuh += panjang[ruas++];
    const bagian = (tujuan - ditempuh) / (panjang[ruas] || 1);
    const [awal, akhir] = [garis[ruas], garis[ruas + 1]];
    return { x: awal.x + (akhir.x - awal.x) * bagian, y: awal.y + (akhir.y - awal.y) * bagian };
  });
}

/** The loop from its start on, in equal steps of the run, scaled so that its longer side spans 0 to 1. */
export function petaRute(jumlah = 240): Titik[] {
  const garis = Array.from({ length: RUAS + 1 }, (_, i) => titikLekuk((-2 * Math.PI * i) / RUAS));
  const titik = ratakan(garis, jumlah);
  const [semuaX, semuaY] = [titik.map(({ x }) => x), titik.map(({ y }) => y)];
  const [kiri, atas] = [Math.min(...semuaX), Math.min(...semuaY)];
  const lebar = Math.max(Math.max(...semuaX) - kiri, Math.max(...semuaY) - atas);
  return titik.map(({ x, y }) => ({ x: (x - kiri) / lebar, y: (y - atas) / lebar }));
}
