import { saringInt } from '../../sv-game/shared/bersih/saring';
import type { MasukMentah, PesanHello } from '../../sv-game/shared/live/pesan';
import { acak } from '../kunci';
import type { UjungKontrol } from '../siaran';
import { type PesanLive, SIMPAN_BAYAR_MS } from './keadaan';
import type { Live } from './sesi';

/**
 * Sends a control app what it has missed of the live since the last number that it saw, or that another page has handled
 * since (`beres`). Gives that number, or nothing when neither is known.
 */
export function susulkanKontrol(
  { sesi, keadaan, celah, jam }: Live,
  ujung: UjungKontrol,
  hello: MasukMentah<PesanHello>,
  beres: number | undefined,
): number | undefined {
  const { kirim } = ujung;
  const sama = hello.seqSesi === sesi.id && hello.lastEp === sesi.ep;
  // Numbers from before a restart that the log does not know, as after a full disk: those to come are others.
  if (sama && Number(hello.lastSeq) > keadaan.seq) sesi.ep = acak(6);
  const dilihat = sama ? saringInt(hello.lastSeq, 0, keadaan.seq, keadaan.seq) : (beres ?? keadaan.seq);
  const terakhir = Math.max(dilihat, beres ?? 0);
  const kini = jam();
  keadaan.pangkas(kini);
  kirim({ t: 'ev_mulai', sesi: sesi.id, ep: sesi.ep, seq: terakhir });
  for (const jenis of ['bayar', 'gratis'] as const) {
    const dari = Math.max(terakhir, celah[jenis]) + 1;
    const sampai = keadaan.hilang[jenis];
    if (sampai < dari) continue;
    kirim({ t: 'ev_celah', sebab: 'umur', jenis, dari, sampai });
    celah[jenis] = sampai;
  }
  for (const { no, at, isi } of keadaan.eventSetelah(terakhir)) {
    kirim({ t: 'ev', seq: no, e: isi, replay: true, umurMs: kini - at });
  }
  return sama ? terakhir : beres;
}

/**
 * What a game window has missed since the number that it names, and the number before the first of it. `lama` says how
 * many ms ago the window came into this live.
 */
export function susulanGame(
  { sesi, keadaan, jam }: Live,
  wseq: number,
  wsesi: string,
  lama: number,
): { nomor: number; pesan: PesanLive[] } {
  const kini = jam();
  keadaan.pangkas(kini);
  const batas = Math.min(keadaan.wseq, keadaan.batas);
  // A window that is new to this live gets what viewers have just given, not the whole last quarter of an hour. It may
  // still name an earlier live: the phone's page loads only once the new one runs. Until the first message of this one
  // it knows no number, and when it comes back then, what was too old at its arrival still is.
  const setelah = wsesi === sesi.id ? wseq : 0;
  const sejak = setelah > 0 ? 0 : kini - SIMPAN_BAYAR_MS - lama;
  const terlewat = keadaan.pesanSetelah(setelah).filter(({ no, at }) => no <= batas && at >= sejak);
  // Of a viewer's coin totals the last one says it all.
  const total = new Map(terlewat.flatMap(({ no, isi }) => (isi.t === 'tn_kt' ? [[isi.by, no]] : [])));
  const perlu = terlewat.filter(
    ({ no, isi }) => isi.t === 'tn_aksi' || (isi.t === 'tn_kt' && total.get(isi.by) === no),
  );
  return {
    nomor: perlu.length > 0 ? perlu[0].no - 1 : batas,
    pesan: perlu.map(({ at, isi }): PesanLive => ({ ...isi, umurMs: kini - at })),
  };
}
