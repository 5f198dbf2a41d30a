/*
 * Gives a tester operations on a running game, and optionally a panel of buttons and status lines
 * over them. Pretended gifts, joins and likes enter through the game's own terima, while the
 * figures are read back from the bookkeeping of its core. The buttons and the status share one
 * tester object, which also holds the mode of the flood.
 */
import { statAvatar } from '../../../../runtime/kanvas/dua-kubu';
import type { KelompokUji } from '../../../../runtime/panel-skenario';
import { bulatkan } from '../../../../shared/bersih/saring';
import type { Tim } from '../../../../shared/tim';
import { buatBanjir } from '../../../dua-kubu/uji/banjir';
import { pasangPanelDuaKubu, tombolJam } from '../../../dua-kubu/uji/panel';
import { pembukuan } from '../../../dua-kubu/uji/pembukuan';
import type { GameDuaKubuPacu3 as Game } from '../game';
import { HEWAN_DUAKUBU_PACU3 } from '../hewan';
import { gabung, gift, like } from './demo';

type ModeBanjir = 'semua' | 'kecil';

/**
 * Ten gifts worth 52 coins in all, so a flood of small gifts averages 5.2 coins each.
 */
const KOIN_BANJIR_KECIL = [1, 1, 1, 5, 1, 10, 1, 1, 30, 1];
const JEDA_BALAS_MS = 1500;
const TEKS_BANJIR = 'Banjir 5.000/dtk · 3 dtk';

function buatPenguji(game: Game) {
  // Read anew for each flood gift, so a change of mode also applies to gifts still to come.
  let modeBanjir: ModeBanjir = 'semua';
  const kirim = (tim: Tim, koin: number, nama: string, n = 1) => game.terima(gift(tim, koin, nama, n));
  const banjir = buatBanjir((nomor) => {
    const koin = modeBanjir === 'kecil' ? KOIN_BANJIR_KECIL : game.S.T.koin;
    // Two gifts in three go to maju. The 3000 names are a multiple of three, so a name keeps its
    // team when the numbers wrap round: 1 and 3001 are both Penonton 2 for maju.
    kirim(nomor % 3 ? 'maju' : 'mundur', koin[nomor % koin.length], `Penonton ${(nomor % 3000) + 1}`);
  });
  // Each tester made adds its own flood step to the game, so make one per game.
  game.tambahKait(banjir.langkah);

  return {
    kirim,
    banjir(perDetik = 5000, detik = 3, mode: ModeBanjir = 'semua') {
      modeBanjir = mode;
      banjir.mulai(perDetik, detik);
    },
    akun() {
      const buku = pembukuan(game.inti);
      const kirim = buku.kirim.maju + buku.kirim.mundur;
      const selisih = buku.selisih.maju + buku.selisih.mundur;
      // The flowing and delayed part is derived, not measured: with 120 sent and a difference of
      // 0.5 it is 119.5.
      return { gift: buku.gift, like: buku.like, kirim, alirTunda: kirim - selisih, selisih, buku: buku.buku };
    },
    /** The dearest hold, and the cheapest that breaks it. */
    tahanBalas() {
      kirim('maju', 999, 'Penahan');
      // The answer waits 1.5 seconds of real time, whatever the panel does to the game's clock
      // meanwhile.
      setTimeout(() => kirim('mundur', 30, 'Pembalas'), JEDA_BALAS_MS);
    },
  };
}
type Penguji = ReturnType<typeof buatPenguji>;

function barisStatus({ inti, S, adegan }: Game, uji: Penguji, fps: number | string): string[] {
  const akun = uji.akun();
  const foto = statAvatar();
  return [
    `fase ${S.fase} · lomba ${S.ronde} · sisa ${Math.ceil(S.durasi - S.jam)} dtk`,
    `selisih ${S.gap.toFixed(1)} m · WIN ${S.win.maju}–${S.win.mundur}`,
    `gift ${akun.gift} · like ${akun.like}`,
    `meter dikirim ${Math.round(akun.kirim)} · alir+tunda ${Math.round(akun.alirTunda)} (selisih ${(bulatkan(akun.selisih, 3) || 0).toFixed(3)})`,
    `arus ${S.arus.maju.length}/${S.arus.mundur.length} · pendukung ${S.ukuran.maju}/${S.ukuran.mundur}`,
    `tahan ${inti.sisaTahan('maju').toFixed(1)} / ${inti.sisaTahan('mundur').toFixed(1)} dtk`,
    `foto ${foto.siap}/${foto.total} · partikel ${adegan.efek.jumlah()} · fps ${fps}`,
  ];
}

function kelompokTombol(game: Game, uji: Penguji): KelompokUji[] {
  // Counted across both sides, so each press brings a new name: Komen 1 on the left, then Komen 2
  // on the right.
  let nGabung = 0;
  const sisi = (tim: Tim, judul: string, nama: string): KelompokUji => ({
    judul,
    tombol: [
      { teks: 'Gabung', kecil: 'komentar', kelas: tim, klik: () => game.terima(gabung(tim, `Komen ${++nGabung}`)) },
      { teks: 'Like ×20', kelas: tim, klik: () => game.terima(like(tim, 'Penyuka', 20)) },
      ...HEWAN_DUAKUBU_PACU3.map((hewan, i) => ({
        // A function, so the price comes from the game's current table when the label is asked
        // for. Animal i belongs to price i, hence both lists must keep the same order.
        teks: () => `${game.S.T.koin[i]} koin`,
        kecil: hewan.nama,
        kelas: tim,
        klik: () => uji.kirim(tim, game.S.T.koin[i], nama),
      })),
    ],
  });
  return [
    sisi('maju', 'Tim KAWAN ▶', 'Uji Kiri'),
    sisi('mundur', '◀ Tim LAWAN', 'Uji Kanan'),
    {
      judul: 'Lomba',
      tombol: [
        { teks: TEKS_BANJIR, kecil: 'semua tingkat', kelas: 'emas', klik: () => uji.banjir(5000, 3, 'semua') },
        { teks: TEKS_BANJIR, kecil: 'gift kecil', kelas: 'emas', klik: () => uji.banjir(5000, 3, 'kecil') },
        { teks: 'Tahan + balas', kecil: 'LEPAS + ADU KUAT', klik: uji.tahanBalas },
        ...tombolJam(game, ['10 dtk terakhir', 'Mulai sekarang', 'Ronde baru']),
      ],
    },
  ];
}

/** The tester's operations, and with an element also their panel. */
export function pasangPanelUjiDuaKubuPacu3(
  el: HTMLElement | null,
  game: Game,
  loop?: { readonly fps: number },
): Penguji {
  // Made even without an element, so that callers without a panel still get the operations and the
  // flood's step is hooked in.
  const uji = buatPenguji(game);
  if (el) {
    // Reads the frame rate at each call; a dash stands in when no loop was given.
    const status = () => barisStatus(game, uji, loop?.fps ?? '-');
    pasangPanelDuaKubu(el, game, {
      id: 'p3Skenario',
      judul: 'Uji · Dua Kubu',
      kelompok: kelompokTombol(game, uji),
      status,
    });
  }
  return uji;
}
