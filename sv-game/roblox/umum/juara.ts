/*
 * Builds the winners card of each game and controls how long it stays. `tampilkan` picks the
 * builder by `K.GAME`, paints its node and then calls `atur`, which alone changes the visibility
 * classes and the timer once the card is set up. The builders only turn a result into nodes, and
 * share `podiumJuara` for the places and `bila` for numbers that may be missing.
 */
import { fmtAngka } from '../../shared/angka';
import type { DefinisiGameRoblox } from '../../shared/roblox/tipe';
import { fotoPenonton, namaPenonton, podium, tempatPodium } from '../bersama/penonton';
import { el, type Isi, kotak, lukis, type Simpul } from '../bersama/simpul';
import { cariTema, lencanaRoblox } from './panel';
import type { Hasil } from './pesan';

const TAMPIL_MS = 15_000;
const MEDALI = ['🥇', '🥈', '🥉'];
const ALASAN = { '': '', waktu: ' · Waktu habis', finis: ' · Finis duluan' };

const kartu = (judul: string, ...isi: Isi[]): Simpul => kotak('juara', el('b', 'judul', judul), ...isi);
const keterangan = (teks: string): Simpul => kotak('ket', teks);

/** A number with the texts around it; nothing when it was not given. */
const bila = (n: number, sebelum: string, sesudah = '') => (n > 0 ? `${sebelum}${fmtAngka(n)}${sesudah}` : '');

/** `bawah` adds a line under the name at a position of the list. */
const podiumJuara = ({ juara, foto }: Hasil, bawah?: (i: number) => Isi): Simpul =>
  podium(
    juara,
    (nama, tempat) =>
      nama &&
      tempatPodium(
        tempat,
        fotoPenonton(foto[tempat - 1] ?? { nama, avatar: '' }),
        el('span', 'medali', MEDALI[tempat - 1]),
        namaPenonton(nama),
        bawah?.(tempat - 1),
      ),
  );

/**
 * Round 2 gives "JUARA LOMBA 2"; round 0 leaves the number and its space out.
 */
const judulLomba = (ronde: number) => `🏆 JUARA LOMBA${bila(ronde, ' ')}`;

function juaraLomba(K: DefinisiGameRoblox, hasil: Hasil): Simpul {
  // A theme that is not found falls back to the game's own name.
  const tema = cariTema(K.GAME, hasil.tema)?.nama ?? K.NAMA;
  return kartu(judulLomba(hasil.ronde), keterangan(tema + bila(hasil.peserta, ' · ', ' pelari')), podiumJuara(hasil));
}

function juaraSultanbola(hasil: Hasil): Simpul {
  const { menang, ronde, skor, streakKiper, juara } = hasil;
  const judul = menang === 'host' ? '🧤 HOST MENANG!' : menang === 'seri' ? '🤝 SERI!' : '⚽ PENONTON MENANG!';
  const teksSkor = skor ? ` · Host ${fmtAngka(skor.host)} - ${fmtAngka(skor.penonton)} Penonton` : '';
  const adaJuara = juara.some(Boolean);
  // Someone without goals gets false instead of a "0 gol" line.
  const gol = (i: number) => hasil.hasil[i] > 0 && kotak('gol', `${fmtAngka(hasil.hasil[i])} gol`);
  return kartu(
    judul,
    keterangan(`Babak ${fmtAngka(ronde || 1)}${teksSkor}`),
    streakKiper.s > 0 && keterangan(`🧤 Win streak kiper ×${fmtAngka(streakKiper.s)}`),
    adaJuara && kotak('ket emas', '👑 Sultan Bola babak ini'),
    adaJuara && podiumJuara(hasil, gol),
  );
}

function juaraGerobak(K: DefinisiGameRoblox, hasil: Hasil, duel: boolean): Simpul {
  const { ronde, alasan, peserta, foto } = hasil;
  const pemenang = podiumJuara(hasil, (i) => lencanaRoblox(foto[i]?.roblox));
  // Any one of three signs makes it a PK: the last board, the result itself or a reason for its
  // end. A result that lacks the duel data is still shown rightly after a duel board.
  if (!duel && !hasil.duel && !alasan) {
    return kartu(judulLomba(ronde), keterangan(K.NAMA + bila(peserta, ' · ', ' penumpang')), pemenang);
  }
  const baris = keterangan(`${K.NAMA} · PK${bila(ronde, ' ronde ')}${ALASAN[alasan]}`);
  // `kelas` replaces the one that `kartu` set, so "juara" has to be repeated here.
  return { ...kartu('🏆 PEMENANG PK', baris, pemenang), kelas: 'juara gb-juara-pk' };
}

/** The winners card. The root's classes tell the widgets that share its place to make room. */
export function buatJuara(root: HTMLElement, slot: HTMLElement, K: DefinisiGameRoblox) {
  let jadwal: ReturnType<typeof setTimeout> | undefined;

  // Clears the timer before anything else, so that of an earlier card cannot hide this one. Only
  // "sebentar" starts a new 15 s, and the two root classes exclude each other.
  function atur(keadaan: 'sembunyi' | 'sebentar' | 'lekat') {
    clearTimeout(jadwal);
    slot.classList.toggle('sembunyi', keadaan === 'sembunyi');
    root.classList.toggle('ada-juara', keadaan === 'sebentar');
    root.classList.toggle('juara-lekat', keadaan === 'lekat');
    if (keadaan === 'sebentar') jadwal = setTimeout(atur, TAMPIL_MS, 'sembunyi');
  }

  /** A sticky card stays until the next one. `duel`: the last board was that of two streamers. */
  function tampilkan(hasil: Hasil, lekat: boolean, duel: boolean) {
    const bola = K.GAME === 'sultanbola';
    // Without winners only sultanbola has something to tell, namely who won the round. Other empty
    // results return before `atur`, so a card on screen keeps its state and time.
    if (hasil.juara.length === 0 && !(bola && hasil.menang)) return;
    if (bola) lukis(slot, juaraSultanbola(hasil));
    else lukis(slot, K.GAME === 'gerobak' ? juaraGerobak(K, hasil, duel) : juaraLomba(K, hasil));
    atur(lekat ? 'lekat' : 'sebentar');
  }

  // The slot starts hidden without `atur`, as there is no timer to clear yet.
  slot.classList.add('lr-juara', 'sembunyi');
  return { tampilkan, sembunyikan: () => atur('sembunyi') };
}
