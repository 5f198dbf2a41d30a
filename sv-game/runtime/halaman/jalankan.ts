import type { Rekam } from '../../shared/bersih/saring';
import type { PesanGameMasuk } from '../../shared/live/pesan';
import { SUARA_HILANG } from '../../shared/suara/konteks';
import { bacaPesanInduk, daftarkanKeHost, kirimKeInduk } from '../jembatan';
import { pilihPenyimpanan } from '../keadaan';
import { hashAkun } from '../mode-main';
import { bacaRekam, type Penyimpanan, tulisTeks } from '../penyimpanan';
import { kunciPenyimpananAkun } from '../penyimpanan-akun';
import { bukaSambungan, type OpsiSambungan, type Perintah, type PesanAksi, type Sambungan } from '../sambungan';
import { bacaAksi } from '../sambungan/antar';
import type { InfoHalaman } from './alamat';
import { pasangPemulihGambar } from './gambar-hilang';
import { buatPengirimHasil } from './hasil-tertunda';
import { buatJendelaUtama, type JendelaUtama } from './jendela-utama';
import { buatLiveBaru } from './live-baru';
import { muatUlangHalaman } from './muat-ulang';
import { buatPenulisHalaman, pulihkanHalaman, type TempatPotret } from './potret-halaman';
import type { GameHalaman, Halaman, OperasiGame, PeganganUji } from './tipe';
import { wariskanJendela } from './warisan';

/** So long the first round waits for the streamer's rules. */
const TUNGGU_ATURAN_MS = 15_000;
const SELANG_POTRET_MS = 1000;

/** The phone app makes its frame anew, so there the round is kept in local storage. */
export const tempatBawaan = ({ hp }: InfoHalaman): TempatPotret => ({
  penyimpanan: pilihPenyimpanan({ hp }),
  awet: hp,
});

/** The last rules that the service has sent. */
function buatSimpananAturan(game: string, penyimpanan: Penyimpanan | null) {
  const kunci = `sv.aturan.${game || 'tanjakan'}`;
  return {
    baca: () => bacaRekam(penyimpanan, kunci) ?? {},
    tulis: (aturan: Rekam) => void tulisTeks(penyimpanan, kunci, JSON.stringify(aturan)),
  };
}

/** For a page that stores nothing, or has no others beside it. */
const SATU_SATUNYA: JendelaUtama = { siapa: () => 'ini', sampai: 0, tutup() {} };

function jalankanPerintah(game: GameHalaman, perintah: Perintah) {
  if (perintah === 'ronde_baru') game.rondeBaru();
  else if (perintah === 'win_tambah') game.winManual?.(1);
  else if (perintah === 'win_kurang') game.winManual?.(-1);
  else if (perintah === 'win_reset') game.resetWin();
}

/** Somebody plays: the message is more than a setting or a state. */
const adalahPermainan = (pesan: PesanGameMasuk) =>
  pesan.t === 'tn_aksi' || pesan.t === 'tn_cmd' || (pesan.t === 'tn_tim' && Boolean(pesan.baru));

function antarAksi(op: OperasiGame, aksi: PesanAksi, asal: 'layanan' | 'induk') {
  if (op.aksi) op.aksi(aksi, asal);
  else op.kirim(aksi.kind, aksi.n, aksi.by, aksi.ev, aksi.av, aksi.koin, aksi.kg);
}

function terimaInduk(op: OperasiGame, pesan: Rekam) {
  if (pesan.sv === 'gift') antarAksi(op, { ...bacaAksi(pesan) }, 'induk');
  else if (pesan.sv === 'atur') op.atur(pesan);
  else if (pesan.sv === 'set') op.set?.(pesan, 'induk');
  else op.induk?.(pesan);
}

function terbitkanPegangan(op: OperasiGame, halaman: Halaman, { awet }: TempatPotret) {
  const { link, penulis, pulihan } = halaman;
  const dipulihkan = pulihan !== null;
  const pegangan: PeganganUji = {
    kirim: op.kirim,
    atur: op.atur,
    game: op.game,
    bus: op.bus,
    loop: op.loop,
    link,
    dipulihkan,
    keadaan: {
      simpan: penulis,
      st: penulis?.st ?? null,
      pulihan,
      dipulihkan,
      wseq: pulihan?.wseq ?? 0,
      penyimpanan: awet ? 'local' : 'sesi',
      sambungan: () => link,
    },
  };
  globalThis.SV = Object.defineProperties(pegangan, Object.getOwnPropertyDescriptors(op.pegangan ?? {}));
}

/**
 * Gives a built game its page: restores its round, connects it to the service, the parent page and the phone app, and
 * keeps its snapshot and its results. No message arrives before this returns. Starting the loop is left to the game.
 */
export function jalankanHalaman(info: InfoHalaman, op: OperasiGame): Halaman {
  const { id, token } = info;
  const { game, potret, tempat = tempatBawaan(info) } = op;
  const { penyimpanan } = tempat;
  const menyimpan = info.main && (token !== '' || potret.gudang !== undefined);
  let link: Sambungan | null = null;
  let pindah = false;
  let gagalDilaporkan = false;

  function laporGalat(jenis: string, pesan: string, rincian = '') {
    link?.kirim({ t: 'tn_galat', jenis, pesan, info: rincian, n: 1 });
  }

  function saatGagal() {
    if (gagalDilaporkan || !potret.pesanGagal || !link?.tersambung) return;
    gagalDilaporkan = true;
    laporGalat('potret', potret.pesanGagal, 'penyimpanan penuh / diblokir');
  }

  /** Of the live that runs, once the service has named it. */
  const posisi = () => (link?.keadaan().sesi ? link.keadaan() : {});
  const utama = menyimpan && token ? buatJendelaUtama(id, hashAkun(token), penyimpanan, posisi) : SATU_SATUNYA;
  kunciPenyimpananAkun(utama.siapa() === 'lain');

  const serap = () => game.serap?.();
  const pulihan = menyimpan ? pulihkanHalaman(info, tempat, potret) : null;
  const penulis = menyimpan
    ? buatPenulisHalaman(potret, { game: id, link: () => link, penyimpanan, serap, saatGagal })
    : null;
  const simpananAturan = buatSimpananAturan(id, menyimpan ? penyimpanan : null);
  // A restored round goes on at the first frame, which must not be played by the built-in rules.
  if (pulihan) queueMicrotask(() => op.atur({ aturan: simpananAturan.baca() }));
  const hasil = buatPengirimHasil(id, () => link, menyimpan ? penyimpanan : null);

  const live = buatLiveBaru({
    sesi: pulihan?.sesi,
    link: () => link,
    tinggalkan() {
      pindah = true;
      penulis?.lepas();
    },
  });

  /** The streamer's own changes of the WIN. */
  const perintahWin: PesanGameMasuk<'tn_cmd'>[] = [];

  function kunciPenyimpanan() {
    const penghitung = utama.siapa();
    kunciPenyimpananAkun(!live.berjalan || penghitung === 'lain');
    if (penghitung !== 'ganti' || !live.berjalan || !game.bacaSimpan) return;
    // It goes on from the other's WIN, with the changes that came after that one had closed.
    if (op.ambilAlihWin) op.ambilAlihWin();
    else game.bacaSimpan();
    const baru = perintahWin.filter(({ wseq }) => Number(wseq) > utama.sampai);
    for (const pesan of baru) jalankanPerintah(game, pesan.do as Perintah);
  }

  /** A window that was frozen gets late what another has counted in its place. */
  function sudahDihitung(pesan: PesanGameMasuk) {
    if (pesan.t === 'tn_aksi') return op.sudah?.(pesan) ?? false;
    if (pesan.t !== 'tn_cmd' || pesan.do === 'ronde_baru') return false;
    kunciPenyimpanan();
    perintahWin.push(pesan);
    return Number(pesan.wseq) <= utama.sampai;
  }

  function saatSesi(sesi: string) {
    if (!sesi && live.berjalan) op.saatLiveBerakhir?.();
    live.saatSesi(sesi);
    kunciPenyimpanan();
    // Loaded anew between two lives the window is a fresh one.
    if (live.lewat) penulis?.lepas();
    // Without a snapshot of this live a page that crashes now would take the gifts up to there for played.
    else if (sesi) simpan();
  }

  function simpan(): boolean {
    if (pindah) return false;
    if (penulis && !live.lewat) return penulis.tulis();
    serap();
    return true;
  }

  const wariskan = () => wariskanJendela(id, token, link?.keadaan().sesi ?? '');

  /** The streamer's own change of the WIN is kept at any time. It counts from the stored one, not from idle rounds. */
  function terimaPerintah(perintah: Perintah) {
    kunciPenyimpanan();
    if (!live.berjalan) game.bacaSimpan?.();
    kunciPenyimpananAkun(utama.siapa() === 'lain');
    jalankanPerintah(game, perintah);
    kunciPenyimpanan();
    // The service does not send a command again.
    simpan();
  }

  const halaman: Halaman = {
    get link() {
      return link;
    },
    get pindah() {
      return pindah;
    },
    get hasilAntre() {
      return hasil.menunggu();
    },
    get kait() {
      return kait;
    },
    pulihan,
    penulis,
    laporGalat,
    kirimHasil(isi) {
      if (!link || pindah) return;
      hasil.kirim(isi);
      // Once the step is over, so that a reload does not play the end of the round again.
      setTimeout(simpan);
    },
  };

  /** A round that began by the built-in rules would keep them to its end. */
  const aturanTiba = token && info.main ? op.penahan?.tahan() : undefined;
  if (aturanTiba) setTimeout(aturanTiba, TUNGGU_ATURAN_MS);

  function terimaAturan(aturan: Rekam) {
    // First, for the page that takes the round over when these rules name another one.
    simpananAturan.tulis(aturan);
    pindah = op.pindah?.(aturan, halaman) ?? false;
    if (!pindah) {
      op.atur({ aturan });
      aturanTiba?.();
    } else if (penulis) {
      penulis.lepas();
      // A window that is closed while it loads would leave the round as the new page cannot read it.
      wariskan();
    }
  }

  /** A page that is leaving hands nothing more to its game. */
  const selamaTinggal =
    <Isi extends unknown[]>(kait: ((...isi: Isi) => void) | undefined) =>
    (...isi: Isi) => {
      if (!pindah) kait?.(...isi);
    };

  const kait: Omit<OpsiSambungan, 'srv' | 'token'> = {
    onAksi: selamaTinggal((_kind, _n, _by, _ev, _av, _koin, aksi) => antarAksi(op, { ...aksi }, 'layanan')),
    sudah: sudahDihitung,
    onAtur: selamaTinggal(terimaAturan),
    onCmd: selamaTinggal(terimaPerintah),
    onSet: selamaTinggal((pesan) => op.set?.({ ...pesan }, 'layanan')),
    onTim: selamaTinggal(op.onTim),
    onKt: selamaTinggal(op.onKt),
    onMinta: selamaTinggal(op.onMinta),
    onSesi: info.main ? selamaTinggal(saatSesi) : undefined,
    onPesan(pesan) {
      if (adalahPermainan(pesan)) live.dimainkan();
      if (pesan.t === 'tn_podium') hasil.diterima();
      if (!pindah) op.onPesan?.(pesan);
    },
    status() {
      kunciPenyimpanan();
      hasil.susulkan();
      if (simpan() && penulis) wariskan();
      return game.status();
    },
  };
  if (token) link = bukaSambungan({ srv: info.srv, token, game: id, penyimpanan, ...kait });
  else if (penulis) setInterval(simpan, SELANG_POTRET_MS);

  addEventListener('pagehide', () => live.berjalan || utama.tutup());
  addEventListener('message', (kejadian) => {
    const pesan = bacaPesanInduk(kejadian);
    if (pesan && !pindah) terimaInduk(op, pesan);
  });
  // Without a live there is no round that would have to be kept first.
  const simpanDulu = () => simpan() || (!pindah && !link?.keadaan().sesi);
  pasangPemulihGambar(simpanDulu);
  addEventListener(SUARA_HILANG, () => void muatUlangHalaman(simpanDulu));
  if (op.host) daftarkanKeHost({ ...op.host, fps: () => op.loop.fps });
  terbitkanPegangan(op, halaman, tempat);
  kirimKeInduk(op.pesanSiap ?? { sv: 'game-siap', game: id });
  return halaman;
}
