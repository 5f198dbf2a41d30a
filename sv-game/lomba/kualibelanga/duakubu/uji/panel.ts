/*
 * Builds a test panel that sends gifts, joins and likes straight into the race's core and shows
 * the resulting books. Each team gets a button per gift tier, and shared tools start a flood,
 * stage a hold with its answer, or move the clock. The panel counts what it sends, so that its
 * status can set this beside what the core took in. The flood and the delayed answer need time to
 * pass, so their step is hooked into the game.
 */
import { statAvatar } from '../../../../runtime/kanvas/dua-kubu';
import { type KelompokUji, tombolUji } from '../../../../runtime/panel-skenario';
import { fmtAngka } from '../../../../shared/angka';
import { bulatkan } from '../../../../shared/bersih/saring';
import { DAFTAR_TIM, perTim, type Tim } from '../../../../shared/tim';
import type { PerTim } from '../../../dua-kubu/inti';
import { buatBanjir } from '../../../dua-kubu/uji/banjir';
import { pasangPanelDuaKubu, tombolJam } from '../../../dua-kubu/uji/panel';
import { pembukuan } from '../../../dua-kubu/uji/pembukuan';
import type { GameDuaKubuKualibelanga } from '../game';

const NAMA_TIM = { maju: 'Kuali', mundur: 'Belanga' };
const BANJIR_SEDETIK = 5000;
const JEDA_BALAS = 1.5;

const berdua = ({ maju, mundur }: PerTim<number>, tulis: (n: number) => unknown = fmtAngka) =>
  `${tulis(maju)} / ${tulis(mundur)}`;
/**
 * The `|| 0` turns a negative zero, and NaN, into a plain 0.
 */
const teliti = (n: number) => bulatkan(n, 3) || 0;

/** Buttons that feed the core directly, and its ledger. */
export function pasangPanelUjiDuaKubuKualibelanga(
  el: HTMLElement | null,
  game: GameDuaKubuKualibelanga,
  { loop }: { loop?: { fps: number } } = {},
) {
  if (!el) return null;
  const { inti, S } = game;
  let dikirim = 0;
  let anggota = 0;
  // Seconds until the answer to the staged hold, or null when none is due.
  let balas: number | null = null;

  function gift(tim: Tim, tingkat: number, nama: string) {
    dikirim++;
    // The price is looked up at each press, so a button stands for a tier and follows a change in
    // the price table.
    inti.terima({ jenis: 'gift', tim, koin: S.T.koin[tingkat - 1], n: 1, nama });
  }

  // Two gifts in three go to `maju`, and the tiers run from 1 to 10 in turn: g = 7 is a tier 8
  // gift to `maju` from b7. As 3000 divides by both 3 and 10, a name comes back with the same team
  // and tier.
  const arus = buatBanjir((g) => gift(g % 3 ? 'maju' : 'mundur', (g % 10) + 1, `b${g % 3000}`));
  const banjir = (detik = 3) => arus.mulai(BANJIR_SEDETIK, detik);

  // Pressing again while an answer is due restarts the wait, so one answer follows both holds.
  function tahanLaluBalas() {
    gift('maju', 10, 'Penahan');
    balas = JEDA_BALAS;
  }

  function langkah(dt: number) {
    arus.langkah(dt);
    if (balas === null) return;
    balas -= dt;
    // The answer goes out in the first step that takes the wait below zero; clearing it beforehand
    // keeps it to one gift.
    if (balas >= 0) return;
    balas = null;
    gift('mundur', 5, 'Pembalas');
  }

  const kelompokTim = (tim: Tim): KelompokUji => ({
    judul: `Tim ${S.nama[tim]}`,
    tombol: [
      ...S.T.koin.map((_, i) => ({
        teks: () => String(S.T.koin[i]),
        kelas: `${tim} dk-${tim}`,
        klik: () => gift(tim, i + 1, `Uji ${NAMA_TIM[tim]} ${i + 1}`),
      })),
      tombolUji('gabung', () => inti.terima({ jenis: 'gabung', tim, nama: `Komen ${++anggota}` })),
      tombolUji('like ×20', () => inti.terima({ jenis: 'like', tim, nama: `Penyuka ${NAMA_TIM[tim][0]}`, n: 20 })),
    ],
  });

  function stat() {
    const { gift: giftInti, selisih, buku, kirim } = pembukuan(inti);
    return {
      ...{ fase: S.fase, ronde: S.ronde, gap: bulatkan(S.gap, 1), dikirim, giftInti },
      ...{ selisihMaju: teliti(selisih.maju), selisihMundur: teliti(selisih.mundur), buku: teliti(buku) },
      arus: perTim((tim) => S.arus[tim].length),
      pendukung: { ...S.ukuran },
      fps: Math.round(loop?.fps ?? 0),
      kirim: perTim((tim) => Math.round(kirim[tim])),
    };
  }

  // Lines to compare by eye: gifts sent against gifts received, and metres sent against those paid
  // out plus those still under way. The books are read again here because `stat` passes on `kirim`
  // rounded and leaves out `alir` and `tertunda`.
  function status(): string[] {
    const { fase, ronde, gap, fps, giftInti, buku, arus, pendukung } = stat();
    const { kirim, alir, tertunda, selisih } = pembukuan(inti);
    return [
      `${fase} · lomba ${ronde} · selisih ${gap} m · WIN ${S.win.maju}-${S.win.mundur} · fps ${fps}`,
      `gift dikirim panel ${fmtAngka(dikirim)} · diterima inti ${fmtAngka(giftInti)}`,
      `meter kirim ${berdua(kirim)} = alir ${berdua(alir)} + jalan ${berdua(tertunda)}`,
      `selisih buku ${berdua(selisih, teliti)} · gap ${buku}`,
      `arus ${arus.maju}/${arus.mundur} · pendukung ${pendukung.maju}/${pendukung.mundur} · foto ${JSON.stringify(statAvatar())}`,
    ];
  }

  const alat = [
    tombolUji('banjir 5.000/dtk · 3 dtk', banjir),
    tombolUji('tahan + balas', tahanLaluBalas),
    ...tombolJam(game, ['10 dtk terakhir', 'mulai sekarang', 'ronde baru']),
    tombolUji('reset WIN', game.resetWin),
  ];
  const kelompok = [...DAFTAR_TIM.map(kelompokTim), { judul: 'Alat', tombol: alat }];
  const panel = pasangPanelDuaKubu(el, game, { id: 'kbDuaKubu', judul: 'Uji dua kubu', kelompok, status });
  el.classList.add('dk-panel');
  // The rows exist only once the panel is built, so they are marked afterwards.
  for (const baris of panel.querySelectorAll('.dev-grid')) baris.classList.add('dk-baris');
  game.tambahKait(langkah);
  return { stat, banjir };
}
