/*
 * Plays what is seen and heard when a push reaches the host. `efekKena` makes him react, looks up
 * the lane's entry in a table and gives it the points of his body and feet. An entry then combines
 * particles, rings, words, shaking, flashes and sound through shared helpers. Nothing is
 * remembered here between hits, so each one plays its burst in full, except for the words, which
 * `kataSisi` may leave out.
 */
import { tabelKunci } from '../../shared/bersih/saring';
import { bunyiTangga, guncang, kilatLayarTangga } from '../efek-layar';
import { reaksiKenaHost } from '../host/rig/langkah';
import type { DorongLuncur } from '../inti/tipe';
import type { TitikGambar } from '../jalur';
import { titikBadanHost, titikHost } from '../kamera/layar';
import { tambahEfek } from '../partikel/angka';
import { cincin, PUTIH, sembur } from './butir';
import { kataSisi } from './kata';

/**
 * The points are read-only because an entry passes the same one to several helpers in a row.
 */
type EfekKena = (badan: Readonly<TitikGambar>, kaki: Readonly<TitikGambar>) => void;

/**
 * Shared by `naik3` and `turun3`, so that both charm hits sound alike.
 */
function bunyiSihir() {
  bunyiTangga('rune');
  bunyiTangga('ledak', 0.4);
}

// biome-ignore format: a line for each burst
const EFEK_KENA = tabelKunci<EfekKena>({
  naik1(badan) {
    sembur(badan, 8, { j: 'hati', w: ['#FF4D6D', '#FF8FB1'], v0: 120, v1: 280, ay: 120, u0: 10, u1: 16 });
    sembur(badan, 6, { j: 'bintang', w: ['#FFC93C', PUTIH], v0: 150, v1: 320, u0: 9, u1: 13 });
    cincin(badan, '#FF8FB1', 10, 80, 0.35, 6);
    bunyiTangga('pop', 0.7);
  },
  naik2(_badan, kaki) {
    // `kataSisi` lets one word through per side in 1.5 seconds. In a quick run of hits the ring,
    // dust and sound go on while the word is missing.
    kataSisi('naik', 'BOING!', '#2CC8EE', 54);
    cincin(kaki, '#C9A27A', 10, 120, 0.5, 10);
    sembur(kaki, 8, { j: 'asap', w: ['#E7CFA8', '#C9A27A'], v0: 80, v1: 200, ay: -40, u0: 10, u1: 18, uAkhir: 30 }, 4);
    guncang(0.3);
    bunyiTangga('boing');
  },
  naik3(badan) {
    tambahEfek('rune', badan.x, badan.y, '#FFC93C', 0.9, 160);
    tambahEfek('sinar', badan.x, badan.y, '#FFE27A', 0.7, 230);
    sembur(badan, 14, { j: 'bintang', w: ['#FFC93C', '#FFF2A8', PUTIH], v0: 200, v1: 480, ay: 100, u0: 6, u1: 11 });
    kilatLayarTangga(0.25, '#FFE27A');
    guncang(0.45);
    bunyiSihir();
  },
  naik4(badan) {
    kilatLayarTangga(0.6, PUTIH, true);
    sembur(badan, 18, { j: 'percik', w: [PUTIH, '#FFE27A', '#FFB02E'], v0: 300, v1: 800, ay: 400, u0: 3, u1: 5 });
    cincin(badan, PUTIH, 20, 220, 0.4, 16);
    guncang(0.9);
    bunyiTangga('ledak');
  },
  turun1(badan) {
    kataSisi('turun', 'SLIP!', '#FFE27A', 50);
    sembur(badan, 6, { j: 'bintang', w: ['#FFE27A', PUTIH], v0: 120, v1: 260, u0: 8, u1: 12 }, 10);
    bunyiTangga('pop');
  },
  turun2(badan) {
    const w = ['#E7CFA8', '#C9A27A', '#9C7A58'];
    sembur(badan, 12, { j: 'asap', w, v0: 100, v1: 300, ay: -30, u0: 16, u1: 26, uAkhir: 50, umur0: 0.6, umur1: 1 });
    sembur(badan, 6, { j: 'bintang', w: ['#FFC93C', PUTIH], v0: 200, v1: 380, u0: 11, u1: 15 }, 20);
    kataSisi('turun', 'DUAR!', '#FF6B5F', 54);
    guncang(0.6);
    bunyiTangga('ledak', 0.7);
  },
  turun3(badan) {
    tambahEfek('rune', badan.x, badan.y, '#B266FF', 0.9, 160);
    const w = ['#6A2AB8', '#2A1046', '#B266FF'];
    sembur(badan, 14, { j: 'asap', w, v0: 120, v1: 340, ay: -60, u0: 12, u1: 20, uAkhir: 34 });
    kilatLayarTangga(0.25, '#7B2FD0');
    guncang(0.5);
    bunyiSihir();
  },
  turun4(badan) {
    kilatLayarTangga(0.6, '#E0403A', true);
    sembur(badan, 22, { j: 'bulat', w: ['#FF5A1F', '#FFB02E', '#FFE27A'], v0: 200, v1: 700, ay: 200, u0: 3, u1: 6 });
    cincin(badan, '#FF5A1F', 20, 260, 0.5, 18);
    // The strongest shake in this table, above the 0.9 of `naik4`.
    guncang(1.1);
    bunyiTangga('ledak');
  },
});

/**
 * Used only for pushes whose lane has no entry above.
 */
const WARNA_HATI = { naik: ['#FF8FB1', PUTIH], turun: ['#FF4D6D', '#FFE27A'] };

/** A push hits the host. Likes, and lanes that bring an animation of their own, get a few hearts. */
export function efekKena(dorong: DorongLuncur) {
  // Runs before the lookup, so the host reacts to likes and to lanes without an entry too.
  reaksiKenaHost(dorong);
  const efek = EFEK_KENA[dorong.akey];
  // Both points are asked for at the moment of the hit, so the burst appears where the host is now
  // and not where he was when the push was released.
  if (efek) efek(titikBadanHost(), titikHost());
  else sembur(titikBadanHost(), 4, { j: 'hati', w: WARNA_HATI[dorong.sisi], v0: 80, v1: 180, ay: 60, u0: 7, u1: 11 });
}
