/*
 * Joins a running game to the page runtime. Gifts pass through `kirim` into the bus, settings go
 * straight to the core, and overlay messages go to the HUD. The win tally is saved together with
 * the snapshot it was worked out from, under the link's session and `wseq`. The hooks are handed
 * to `jalankanHalaman` before its result exists, so they look the link up when they run, and
 * `link` is filled in afterwards.
 */
import type { BusGift } from '../runtime/bus-gift';
import {
  bacaHalaman,
  buatPenahan,
  jalankanHalaman,
  type LoopHalaman,
  type PeganganUji,
  type Penahan,
  type Pulihan,
} from '../runtime/halaman';
import type { PenulisKeadaan } from '../runtime/keadaan';
import { penyimpananAkun } from '../runtime/penyimpanan-akun';
import type { Sambungan } from '../runtime/sambungan';
import { cekPindahTampilan } from '../runtime/tampilan';
import type { Tampilan } from '../shared/alamat-halaman';
import type { Rekam } from '../shared/bersih/saring';
import type { PesanGameMasuk } from '../shared/live/pesan';
import { AKSI_TANJAKAN } from '../shared/tanjakan/tabel';
import type { BungkusHud } from './bungkus-hud';
import { buatCerminHud } from './cermin-hud';
import { winSesudah } from './inti/win';
import { bersihkanItemPanduan } from './item-panduan';
import { bersihkanKeadaanJoin } from './keadaan-join';
import { buatLayarJurus } from './layar-jurus';
import { buatPelaporKotak } from './pelapor-kotak';
import { buatPenerimaAksi, type KirimAksi, type OpsiTerimaAksi } from './terima-aksi';
import type { IntiTanjakan, PesanAtur } from './tipe';
import { buatWinLive } from './win-live';

export { bungkusHud } from './bungkus-hud';
export type { KirimAksi } from './terima-aksi';

export interface OpsiSambungkan extends Pick<OpsiTerimaAksi, 'aksiMasuk' | 'ubahAksi'> {
  game: IntiTanjakan;
  bungkus: BungkusHud;
  bus: BusGift;
  loop: LoopHalaman;
  demo: boolean;
  q: URLSearchParams;
  /** The look that the mirror takes. */
  tampilan?: '3d' | '2.5d';
  /** The running view. */
  mesin?: Tampilan;
  onPesan?(pesan: PesanGameMasuk): void;
}

export interface TanjakanTersambung {
  kirim: KirimAksi;
  atur(pesan: PesanAtur): void;
  pulihan: Pulihan | null;
  simpanK: PenulisKeadaan | null;
  sambungan: Sambungan | null;
  /** A view that still loads holds the first countdown here, beside the streamer's rules. */
  penahan: Penahan;
}

/** The page's test handle; views add members of their own. */
export interface PeganganTanjakan extends PeganganUji {
  game: IntiTanjakan;
  tampilan: string;
  mesin: string;
}

/** The service takes a page that names no game for this one. */
const ID_BAWAAN = '';

/** Connects a running game to the service, the snapshot store and the page that frames it. */
export function sambungkanTanjakan(opsi: OpsiSambungkan): TanjakanTersambung {
  const { game, bungkus, bus, loop, demo, q, tampilan = '3d', mesin = tampilan } = opsi;
  const laporKotak = buatPelaporKotak(bungkus.hudAsli);
  const penahan = buatPenahan((ditahan) => {
    game.G.tahanSiap = ditahan;
  });

  // False means that the bus got nothing, because the kind is no string or has no row in
  // `AKSI_TANJAKAN`. True says that the gift was handed over, not that it had an effect.
  const kirim: KirimAksi = (kind, n = 1, by = '', ev = '', av = '', koin) => {
    if (typeof kind !== 'string' || !AKSI_TANJAKAN[kind]) return false;
    bus.ingest(kind, n, by, ev, av, koin);
    return true;
  };
  const atur = (pesan: PesanAtur) => game.atur(pesan);

  const win = buatWinLive(game.S, demo ? null : penyimpananAkun());
  let link: Sambungan | null = null;
  // Until there is a link, this gives an empty session and `wseq` 0, so a hook that runs early
  // does not fail.
  const posisi = () => link?.keadaan() ?? { sesi: '', wseq: 0 };

  function ambilPotret() {
    const isi = game.potret();
    // Worked out from the snapshot's own `S`, so that the saved tally and the returned snapshot
    // agree. Without a snapshot the tally is left alone.
    if (isi) win.simpan(winSesudah(isi.S), posisi());
    return isi;
  }

  function ambilAlihWin() {
    // Read before `win.ambilAlih`, since `win` was built on the same `game.S` and could shift the
    // count that is subtracted here. If `winSesudah` gives 8 while `S.win` is 7, `bacaSimpan` gets
    // 1.
    const menunggu = winSesudah(game.potret()?.S ?? game.S) - game.S.win;
    win.ambilAlih(posisi());
    game.bacaSimpan(menunggu);
  }

  const { aksiMasuk, ubahAksi } = opsi;
  const terimaAksi = buatPenerimaAksi({
    ...{ game, kirim, mesin, aksiMasuk, ubahAksi },
    hud: bungkus.hud,
    jurus: buatLayarJurus(),
  });

  function set(pesan: Rekam, asal: 'layanan' | 'induk') {
    // A frame's message without an overlay is dropped whole, its `editor` flag included.
    if (asal === 'induk' && !pesan.overlay) return;
    bungkus.hudAsli.setOverlay(pesan.overlay, bersihkanItemPanduan(pesan.items));
    // The service cannot switch the editor. A frame that leaves the key out keeps the present
    // state, while `editor: false` turns it off.
    if (asal !== 'induk' || !('editor' in pesan)) return;
    bungkus.hudAsli.setEditor(Boolean(pesan.editor));
    laporKotak(Boolean(pesan.editor));
  }

  const halaman = jalankanHalaman(
    { ...bacaHalaman(ID_BAWAAN, { q }), main: !demo },
    {
      game,
      bus,
      loop,
      kirim,
      atur,
      set,
      penahan,
      // The frame's actions go straight to the bus with kind, count and name; those of the service
      // take the way through `terimaAksi`.
      aksi: (aksi, asal) => (asal === 'induk' ? kirim(aksi.kind, aksi.n, aksi.by) : terimaAksi(aksi)),
      pindah: (aturan, { penulis }) => cekPindahTampilan(aturan, mesin, penulis),
      potret: {
        ambil: ambilPotret,
        pakai: (data) => game.dariPotret(data),
        saatSesi: () => win.mulai(posisi()),
      },
      sudah: win.sudah,
      ambilAlihWin,
      saatLiveBerakhir: ambilPotret,
      onTim(pesan) {
        game.G.timJoin = bersihkanKeadaanJoin(pesan);
      },
      onMinta: buatCerminHud(bungkus, (): Sambungan | null => halaman.link, tampilan),
      onPesan: opsi.onPesan,
      pesanSiap: { sv: 'game-siap' },
      pegangan: { tampilan, mesin },
    },
  );
  link = halaman.link;
  if (link) game.G.onHasil = halaman.kirimHasil;
  return { kirim, atur, penahan, pulihan: halaman.pulihan, simpanK: halaman.penulis, sambungan: halaman.link };
}
