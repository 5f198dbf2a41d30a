import { ambilMilik, keRekam, teksSaja } from '../../../sv-game/shared/bersih/saring';
import type { PesanHello, PesanKontrolMasuk } from '../../../sv-game/shared/live/pesan';
import { modeHp } from '../../host/info-hp';
import type { DataPenonton } from '../../inti/toko/keadaan';
import { BATAS_SOKET } from './batas-soket';

/** A complete viewer record without a rank; `asli` is the unmasked viewer when `penonton` may have been masked. */
export function bersihkanPenonton(penonton: Partial<DataPenonton>, asli?: Partial<DataPenonton>): DataPenonton {
  const { id = '', handle = '', name = '', avatar = '', fansName = '', team = '' } = penonton;
  const { lv = 0, fans = 0, mod, sub, follower } = penonton;
  const hasil: DataPenonton = {
    id,
    handle,
    name,
    avatar,
    lv,
    fans,
    fansName,
    mod: Boolean(mod),
    sub: Boolean(sub),
    follower: Boolean(follower),
    rank: 0,
    team,
  };
  if (asli && asli !== penonton && (asli.name !== penonton.name || asli.handle !== penonton.handle)) {
    hasil.asli = { handle: asli.handle ?? '', name: asli.name ?? '' };
  }
  return hasil;
}

// ---------------------------------------------------------------- sequence

/** The position reached in the service's numbered events. */
export interface CatatanUrutan {
  sesi: string;
  /** Epoch: a restarted service counts anew under another one. */
  ep: string;
  seq: number;
}

export interface PelacakUrutan {
  keadaan(): CatatanUrutan & { dilihat: number };
  hello(): Pick<PesanHello, 'seqSesi' | 'lastEp' | 'lastSeq'>;
  mulai(pesan: PesanKontrolMasuk<'ev_mulai'>): void;
  /** True when the event is new and must be handled. */
  terima(pesan: PesanKontrolMasuk<'ev'>): boolean;
  lupakan(): void;
}

/** The phone page and the desktop page of one browser each handle every event. */
const KUNCI = modeHp ? 'sv.ev.hp' : 'sv.ev';

function bacaSimpanan(): unknown {
  try {
    return JSON.parse(localStorage.getItem(KUNCI) ?? 'null');
  } catch {
    return null;
  }
}

function tulisSimpanan(catatan: CatatanUrutan | null): void {
  try {
    if (catatan) localStorage.setItem(KUNCI, JSON.stringify(catatan));
    else localStorage.removeItem(KUNCI);
  } catch {}
}

const adalahSeq = (nilai: unknown): nilai is number => Number.isSafeInteger(nilai) && (nilai as number) >= 0;

/** Lets every numbered event through once, also across reconnects, reloads and a restart of the service. */
export function buatPelacakUrutan(baca = bacaSimpanan, tulis = tulisSimpanan): PelacakUrutan {
  let isi: CatatanUrutan | undefined;
  /** Everything up to here was handled before the page was loaded; 0 = nothing. */
  let lantai = 0;
  const dilihat = new Set<number>();

  function buka(): CatatanUrutan {
    if (isi) return isi;
    const { sesi, ep, seq } = keRekam(baca());
    isi =
      typeof sesi === 'string'
        ? { sesi, ep: teksSaja(ep), seq: adalahSeq(seq) ? seq : 0 }
        : { sesi: '', ep: '', seq: 0 };
    lantai = isi.seq;
    return isi;
  }

  function ganti(baru: CatatanUrutan) {
    isi = baru;
    lantai = 0;
    dilihat.clear();
  }

  function mulai(pesan: PesanKontrolMasuk<'ev_mulai'>) {
    const [sesi, ep] = [teksSaja(pesan.sesi), teksSaja(pesan.ep)];
    if (!sesi) return;
    const lama = buka();
    if (sesi !== lama.sesi) ganti({ sesi, ep, seq: adalahSeq(pesan.seq) ? pesan.seq : 0 });
    else if (lama.ep && ep && ep !== lama.ep) ganti({ sesi, ep, seq: 0 });
    // It could not store its last events, and counts on from those that it has.
    else if (adalahSeq(pesan.seq) && pesan.seq < lama.seq) ganti({ sesi, ep: ep || lama.ep, seq: pesan.seq });
    else lama.ep = ep || lama.ep;
    tulis(buka());
  }

  function terima({ seq }: PesanKontrolMasuk<'ev'>) {
    if (!Number.isSafeInteger(seq)) return true;
    const catatan = buka();
    const nomor = seq as number;
    if ((lantai && nomor <= lantai) || dilihat.has(nomor)) return false;
    dilihat.add(nomor);
    if (dilihat.size > BATAS_SOKET.dilihatMaks) dilihat.delete(dilihat.values().next().value!);
    catatan.seq = Math.max(catatan.seq, nomor);
    tulis(catatan);
    return true;
  }

  return {
    keadaan: () => ({ ...buka(), dilihat: dilihat.size }),
    hello() {
      const { sesi, ep, seq } = buka();
      return { seqSesi: sesi, lastEp: ep, ...(sesi && ep && { lastSeq: seq }) };
    },
    mulai,
    terima,
    lupakan() {
      ganti({ sesi: '', ep: '', seq: 0 });
      tulis(null);
    },
  };
}

// ---------------------------------------------------------------- watchdog

export interface PengawasSoket {
  mulai(kini: number): void;
  pesan(kini: number): void;
  ping(kini: number): void;
  pong(kini: number): void;
  /** Why the socket counts as dead, "" while it does not. */
  cek(kini: number, adaSesi: boolean): '' | 'diam' | 'pong';
}

export function buatPengawasSoket(awal: number): PengawasSoket {
  let pesanPada = awal;
  /** When the ping went out whose pong is awaited; null = none, or already counted as missed. */
  let pingPada: number | null = null;
  let terlewat = 0;

  function pong(kini: number) {
    pesanPada = kini;
    pingPada = null;
    terlewat = 0;
  }

  return {
    mulai: pong,
    pong,
    pesan(kini) {
      pesanPada = kini;
    },
    ping(kini) {
      pingPada ??= kini;
    },
    cek(kini, adaSesi) {
      if (pingPada !== null && kini - pingPada > BATAS_SOKET.pongBatasMs) {
        terlewat++;
        pingPada = null;
      }
      if (kini - pesanPada > (adaSesi ? BATAS_SOKET.diamLiveMs : BATAS_SOKET.diamIdleMs)) return 'diam';
      return terlewat >= (adaSesi ? 1 : 2) ? 'pong' : '';
    },
  };
}

// ---------------------------------------------------------------- texts about lost events

/** What the action log says about events that the service could not deliver again. */
export function teksCelahEvent({ sebab, jenis, dari, sampai }: PesanKontrolMasuk<'ev_celah'>): string {
  if (sebab === 'server_baru') return 'Server sempat dimulai ulang; aksi selama jeda itu mungkin terlewat';
  const macam = ambilMilik({ bayar: ' gift/donasi', gratis: ' komentar/like/follow/share' }, jenis) ?? '';
  let rentang = '';
  if (Number.isInteger(dari) && Number.isInteger(sampai)) {
    rentang = dari === sampai ? ` #${dari}` : ` #${dari}–#${sampai}`;
  }
  let alasan = jenis === 'gratis' ? 'lebih dari 15 detik' : 'lebih dari 3 menit';
  if (sebab === 'batas_jumlah') alasan = 'terlalu banyak event selama terputus';
  return `Aksi${macam} untuk event${rentang} terlewat (${alasan}), tidak dijalankan`;
}

export interface CatatanTerlewat {
  tambah(banyak: number, umurMs: number): void;
  /** The summary so far, "" for none; the note starts over. */
  ambil(): string;
}

/** Adds up runs that came too late after an outage, so that they give one line. */
export function buatCatatanTerlewat(): CatatanTerlewat {
  let total = 0;
  let umur: number[] = [];
  return {
    tambah(banyak, umurMs) {
      if (!banyak) return;
      total += banyak;
      const detik = Math.round(umurMs / 1000);
      umur = [Math.min(detik, umur[0] ?? detik), Math.max(detik, umur[1] ?? detik)];
    },
    ambil() {
      if (!total) return '';
      const teks = `${total} aksi terlewat (${[...new Set(umur)].join('–')} dtk), tidak dijalankan`;
      total = 0;
      umur = [];
      return teks;
    },
  };
}
