import type { BusGift } from '../runtime/bus-gift';
import { bacaPesanInduk, kirimKeInduk } from '../runtime/jembatan';
import {
  ambilPenyimpananSesi,
  buatPenulisKeadaan,
  type CatatanKeadaan,
  type PenulisKeadaan,
  pulihkanKeadaan,
} from '../runtime/keadaan';
import type { LoopGame } from '../runtime/loop';
import { bukaSambungan, type Perintah, type PesanAksi, type PesanLain, type Sambungan } from '../runtime/sambungan';
import { cekPindahTampilan, type Tampilan } from '../runtime/tampilan';
import { bacaToken } from '../runtime/tiket';
import { adalahJurus } from '../shared/tanjakan/jurus';
import { AKSI_TANJAKAN } from '../shared/tanjakan/tabel';
import type { BungkusHud } from './bungkus-hud';
import { buatCerminHud } from './cermin-hud';
import { buatPengirimHasil } from './hasil-tertunda';
import type { PotretTanjakan } from './inti/potret';
import { bersihkanItemPanduan } from './item-panduan';
import { bersihkanKeadaanJoin } from './keadaan-join';
import { tampilkanJurus } from './layar-jurus';
import { buatPelaporKotak } from './pelapor-kotak';
import type { IntiTanjakan, PesanAtur } from './tipe';

export { type BungkusHud, bungkusHud, type PanggilanHud } from './bungkus-hud';
export { tampilkanJurus } from './layar-jurus';

export interface OpsiSambungkan {
  game: IntiTanjakan;
  bungkus: BungkusHud;
  bus: BusGift;
  loop: LoopGame;
  demo: boolean;
  q: URLSearchParams;
  /** The look that the mirror takes. */
  tampilan?: '3d' | '2.5d';
  /** The running view. */
  mesin?: Tampilan;
  aksiMasuk?(kind: string, n: number, by: string, ev: string): void;
  /** Another action in place of an incoming one, or null to keep it. */
  ubahAksi?(kind: string, koin: number | undefined, pesan: PesanAksi): { kind: string; koin: number } | null;
  onPesan?(pesan: PesanLain): void;
}

/** So long the first round waits for the streamer's rules. */
const TUNGGU_ATURAN_MS = 15_000;

export type KirimAksi = (kind: unknown, n?: number, by?: string, ev?: string, av?: string, koin?: number) => boolean;

/** A restored snapshot; `cek` is one of the core right after it took it over. */
export type PulihanTanjakan = CatatanKeadaan & { cek: PotretTanjakan | null };

export interface TanjakanTersambung {
  kirim: KirimAksi;
  atur(pesan: PesanAtur): void;
  pulihan: PulihanTanjakan | null;
  simpanK: PenulisKeadaan | null;
  sambungan: Sambungan | null;
}

/** The page's test handle; views add members of their own. */
export interface PeganganUji {
  kirim: KirimAksi;
  atur(pesan: PesanAtur): void;
  game: IntiTanjakan;
  bus: BusGift;
  loop: LoopGame;
  tampilan: string;
  mesin: string;
  keadaan: { simpan: PenulisKeadaan | null; pulihan: PulihanTanjakan | null; sambungan(): Sambungan | null };
}

declare global {
  var SV: PeganganUji | undefined;
}

/** Connects a running game to the service, the snapshot store and the page that frames it. */
export function sambungkanTanjakan(opsi: OpsiSambungkan): TanjakanTersambung {
  const { game, bungkus, bus, loop, demo, q, tampilan = '3d', mesin = tampilan } = opsi;
  const token = bacaToken('tanjakan');
  let sambungan: Sambungan | null = null;
  const link = () => sambungan;

  const kirim: KirimAksi = (kind, n = 1, by = '', ev = '', av = '', koin) => {
    if (typeof kind !== 'string' || !AKSI_TANJAKAN[kind]) return false;
    bus.ingest(kind, n, by, ev, av, koin);
    return true;
  };
  const atur = (pesan: PesanAtur) => game.atur(pesan);

  const bersnapshot = token !== '' && !demo;
  const pulihan = bersnapshot ? pulihkan(game, token) : null;
  const simpanK = bersnapshot
    ? buatPenulisKeadaan({
        game: 'tanjakan',
        ambil: () => game.potret(),
        link,
        penyimpanan: ambilPenyimpananSesi(),
      })
    : null;

  const hasil = buatPengirimHasil(link, bersnapshot ? ambilPenyimpananSesi() : null);
  const aturPenonton = buatCerminHud(bungkus, link, tampilan);

  function terimaAksi(pesan: PesanAksi, n: number, by: string, ev: string, av: string) {
    if (mesin !== '2d' && adalahJurus(pesan.km)) tampilkanJurus(pesan.km, by, n);
    const { kind, koin } = opsi.ubahAksi?.(pesan.kind, pesan.koin, pesan) ?? pesan;
    if (kirim(kind, n, by, ev, av, koin) && ev) bungkus.hud.sorot(ev, n, by);
    opsi.aksiMasuk?.(kind, n, by, ev);
  }

  function jalankan(perintah: Perintah) {
    if (perintah === 'ronde_baru') game.rondeBaru();
    else if (perintah === 'win_tambah') game.winManual(1);
    else if (perintah === 'win_kurang') game.winManual(-1);
    else if (perintah === 'win_reset') game.resetWin();
  }

  /** A round that began by the built-in rules would keep their road to its end. */
  function mulaiHitung() {
    game.G.tahanSiap = false;
  }
  if (bersnapshot) {
    game.G.tahanSiap = true;
    setTimeout(mulaiHitung, TUNGGU_ATURAN_MS);
  }

  if (token) {
    sambungan = bukaSambungan({
      srv: q.get('srv') ?? location.origin,
      token,
      onAksi: (_kind, n = 1, by, ev, av, _koin, pesan) => terimaAksi(pesan, n, by, ev, av),
      onAtur(aturan) {
        if (cekPindahTampilan(aturan, mesin, simpanK)) return;
        atur({ aturan });
        mulaiHitung();
      },
      onCmd: jalankan,
      onSet: ({ overlay, items }) => bungkus.hudAsli.setOverlay(overlay, bersihkanItemPanduan(items)),
      onTim(pesan) {
        game.G.timJoin = bersihkanKeadaanJoin(pesan);
      },
      onMinta: aturPenonton,
      onPesan(pesan) {
        if (pesan.t === 'tn_podium') hasil.diterima();
        opsi.onPesan?.(pesan);
      },
      status() {
        hasil.susulkan();
        simpanK?.tulis();
        return game.status();
      },
    });
    game.G.onHasil = hasil.kirim;
  }

  const laporKotak = buatPelaporKotak(bungkus.hudAsli);
  addEventListener('message', (kejadian) => {
    const pesan = bacaPesanInduk(kejadian);
    if (pesan?.sv === 'gift') {
      const { kind, n, by } = pesan;
      kirim(kind, typeof n === 'number' ? n : 1, typeof by === 'string' ? by : '');
    } else if (pesan?.sv === 'atur') atur(pesan);
    else if (pesan?.sv === 'set' && pesan.overlay) {
      bungkus.hudAsli.setOverlay(pesan.overlay, bersihkanItemPanduan(pesan.items));
      if (!('editor' in pesan)) return;
      bungkus.hudAsli.setEditor(Boolean(pesan.editor));
      laporKotak(Boolean(pesan.editor));
    }
  });
  kirimKeInduk({ sv: 'game-siap' });

  globalThis.SV = {
    kirim,
    atur,
    game,
    bus,
    loop,
    tampilan,
    mesin,
    keadaan: { simpan: simpanK, pulihan, sambungan: link },
  };
  return { kirim, atur, pulihan, simpanK, sambungan };
}

function pulihkan(game: IntiTanjakan, token: string): PulihanTanjakan | null {
  const catatan = pulihkanKeadaan({
    penyimpanan: ambilPenyimpananSesi(),
    game: 'tanjakan',
    token,
    pakai: (data) => game.dariPotret(data),
  });
  return catatan && { ...catatan, cek: game.potret() };
}
