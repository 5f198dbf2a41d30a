// The page of Lomba Perahu: builds the race, connects it to the service and lets it run.
import { buatPenahan, type KirimAksi, type PeganganUji } from '../../runtime/halaman';
import { bersihkanBarisPanduan } from '../../shared/aturan/baris-panduan';
import { adalahRekam } from '../../shared/bersih/saring';
import {
  AKSI_INTI_PACU,
  adalahKindPacu,
  aturanEventPacu,
  JUDUL_PANEL_PACU,
  panduanPacu,
  setelanBawaanPacu,
  URUT_PANEL_PACU,
} from '../../shared/pacu';
import { DAFTAR_TIM } from '../../shared/tim';
import { jalankanHalamanSungai, siapkanHalamanSungai } from '../bersama/halaman';
import { mvpHasil } from '../bersama/peringkat';
import { buatHudPacu, type HudPacu } from './hud';
import { buatLombaPacu, type LombaPacu } from './lomba';

export interface PeganganPacu extends PeganganUji {
  game: LombaPacu;
  hud: HudPacu;
}

/**
 * The import runs when a picture is first asked for, so a normal visit does not load the tool;
 * later calls get the same module.
 */
const muatFoto = () => import('../../tools/foto-pacu');

const dasar = await siapkanHalamanSungai('pacu', 'Lomba Perahu', { fov: 50, jauh: 620 });
dasar.suara?.atur({ utama: 2, mesin: 0, benturan: 2, splash: 2, sirine: 0, adu: 2, akhir: 2, musik: 2 });

/**
 * Both callbacks name `game`, which is built after the HUD because it needs it: called before that
 * line has run, they would throw.
 */
const hud = buatHudPacu(dasar.elemen.hud, {
  onTekan: (sisi, saat): void => game.tekanPada(sisi, saat),
  onKemudi: (arah): void => game.kemudiSentuh(arah),
});
const game = buatLombaPacu({ ...dasar, hud });

/**
 * False means that the kind is not one of this race's and the bus was left alone; true says only
 * that the entry was handed over.
 */
const kirimAksiPacu: KirimAksi = (kind, n, by, ev, av) => {
  if (!adalahKindPacu(kind)) return false;
  dasar.bus.ingest(kind, n, by, ev, av);
  return true;
};

function terapkanOverlayPacu(overlay: unknown, baris: unknown) {
  hud.setOverlay(overlay, bersihkanBarisPanduan(baris));
  if (adalahRekam(overlay)) game.aturRuangAtas(overlay.ruangAtas);
}

/**
 * The defaults go in before the page runs, so the HUD has rules to show until `set` brings others.
 */
const bawaan = setelanBawaanPacu();
terapkanOverlayPacu(bawaan.overlay, panduanPacu(bawaan));
hud.setCara({
  ...bawaan.join,
  giftMaju: aturanEventPacu.giftUtama(bawaan, 'maju').gift,
  giftMundur: aturanEventPacu.giftUtama(bawaan, 'mundur').gift,
});

await jalankanHalamanSungai(dasar, {
  game,
  penahan: buatPenahan(game.tahan),
  kirim: kirimAksiPacu,
  set: ({ overlay, items }) => terapkanOverlayPacu(overlay, items),
  onTim(pesan) {
    hud.setTim(pesan);
    // Whoever is listed under a team joins with that team written over their own; a team missing
    // from the message adds nobody.
    for (const tim of DAFTAR_TIM) for (const anggota of pesan[tim]?.akhir ?? []) game.gabung({ ...anggota, tim });
    if (pesan.baru) game.gabung(pesan.baru);
  },
  onKt: game.koinPenonton,
  // The race counts by boat, the result by direction: Kawan's best become `maju`, Lawan's
  // `mundur`.
  hasil: ({ hasil, ronde, win, mvp }) => ({
    hasil,
    ronde,
    win,
    mvp: { maju: mvpHasil(mvp.kawan), mundur: mvpHasil(mvp.lawan) },
  }),
  alat: { logo: async () => (await muatFoto()).fotoLogo(), ikonAksi: async () => (await muatFoto()).fotoAksi() },
  pegangan: { hud, siap: game.siap },
  panel: {
    efek: AKSI_INTI_PACU,
    urut: URUT_PANEL_PACU,
    judul: JUDUL_PANEL_PACU,
    kunci: 'Irama: ← → tepat di ketukan gendang (Mudah: tombol apa saja) · Sulit: A / D kemudi',
  },
});
