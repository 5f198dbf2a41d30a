import type { BusGift } from '../runtime/bus-gift';
import { coba } from '../runtime/coba';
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
import { bacaRekam, tulisTeks } from '../runtime/penyimpanan';
import { penyimpananAkun } from '../runtime/penyimpanan-akun';
import type { PesanAksi, Sambungan } from '../runtime/sambungan';
import { cekPindahTampilan } from '../runtime/tampilan';
import type { Tampilan } from '../shared/alamat-halaman';
import type { Rekam } from '../shared/bersih/saring';
import type { PesanGameMasuk } from '../shared/live/pesan';
import { adalahJurus } from '../shared/tanjakan/jurus';
import { AKSI_TANJAKAN } from '../shared/tanjakan/tabel';
import type { BungkusHud } from './bungkus-hud';
import { buatCerminHud } from './cermin-hud';
import { dorongTanpaWin } from './gift-win';
import { bersihkanItemPanduan } from './item-panduan';
import { bersihkanKeadaanJoin } from './keadaan-join';
import { tampilkanJurus } from './layar-jurus';
import { buatPelaporKotak } from './pelapor-kotak';
import type { IntiTanjakan, PesanAtur } from './tipe';

export { bungkusHud } from './bungkus-hud';

export interface OpsiSambungkan {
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
  aksiMasuk?(kind: string, n: number, by: string, ev: string): void;
  /** Another action in place of an incoming one, or null to keep it. */
  ubahAksi?(kind: string, koin: number | undefined, pesan: PesanAksi): { kind: string; koin: number } | null;
  onPesan?(pesan: PesanGameMasuk): void;
}

export type KirimAksi = (kind: unknown, n?: number, by?: string, ev?: string, av?: string, koin?: number) => boolean;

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

/** The live and the last action that the stored WIN holds. */
const KUNCI_WIN_SAMPAI = 'sv.tanjakan.win.sampai';

/** Connects a running game to the service, the snapshot store and the page that frames it. */
export function sambungkanTanjakan(opsi: OpsiSambungkan): TanjakanTersambung {
  const { game, bungkus, bus, loop, demo, q, tampilan = '3d', mesin = tampilan } = opsi;
  const laporKotak = buatPelaporKotak(bungkus.hudAsli);
  const penahan = buatPenahan((ditahan) => {
    game.G.tahanSiap = ditahan;
  });

  const kirim: KirimAksi = (kind, n = 1, by = '', ev = '', av = '', koin) => {
    if (typeof kind !== 'string' || !AKSI_TANJAKAN[kind]) return false;
    bus.ingest(kind, n, by, ev, av, koin);
    return true;
  };
  const atur = (pesan: PesanAtur) => game.atur(pesan);

  const penyimpanan = demo ? null : penyimpananAkun();
  const winSampai = bacaRekam(penyimpanan, KUNCI_WIN_SAMPAI);
  let link: Sambungan | null = null;

  /** A window that is new to the live gets the latest gifts once more, but the WIN that it began with holds them. */
  const winTerhitung = ({ kind, wseq }: PesanAksi & { wseq?: number }) =>
    Boolean(AKSI_TANJAKAN[kind]?.win) &&
    !halaman.pulihan &&
    winSampai?.sesi === link?.keadaan().sesi &&
    Number(wseq) <= Number(winSampai?.wseq);

  function terimaAksi(masuk: PesanAksi) {
    if (winTerhitung(masuk)) return;
    const pesan = dorongTanpaWin(masuk, game.S.win);
    const { n = 1, by = '', ev = '', av, km } = pesan;
    let aksi: Pick<PesanAksi, 'kind' | 'koin'> = pesan;
    // A view also asks for its scenes here. What fails there must not cost the gift: it is not sent again.
    coba(() => {
      aksi = opsi.ubahAksi?.(pesan.kind, pesan.koin, pesan) ?? pesan;
    });
    if (kirim(aksi.kind, n, by, ev, av, aksi.koin) && ev) bungkus.hud.sorot(ev, n, by);
    if (mesin !== '2d' && adalahJurus(km)) tampilkanJurus(km, by, n);
    opsi.aksiMasuk?.(aksi.kind, n, by, ev);
  }

  function set(pesan: Rekam, asal: 'layanan' | 'induk') {
    if (asal === 'induk' && !pesan.overlay) return;
    bungkus.hudAsli.setOverlay(pesan.overlay, bersihkanItemPanduan(pesan.items));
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
      aksi: (aksi, asal) => (asal === 'induk' ? kirim(aksi.kind, aksi.n, aksi.by) : terimaAksi(aksi)),
      pindah: (aturan, { penulis }) => cekPindahTampilan(aturan, mesin, penulis),
      potret: {
        ambil() {
          const isi = game.potret();
          if (isi) game.simpanWin(isi);
          const { sesi, wseq } = link?.keadaan() ?? {};
          if (sesi) tulisTeks(penyimpanan, KUNCI_WIN_SAMPAI, JSON.stringify({ sesi, wseq }));
          return isi;
        },
        pakai: (data) => game.dariPotret(data),
      },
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
