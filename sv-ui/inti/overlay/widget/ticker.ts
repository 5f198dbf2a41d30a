/*
 * Cleans the settings of the running text, in today's form or an older one. The messages go
 * through their own path, since they may sit in any of three fields, while the other settings go
 * through one shape with defaults and limits. The result carries the messages twice: in full, and
 * as a short list of plain texts. A widget that nobody has set up also gets live events switched
 * on.
 */
import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { bacaDaftar, hitungan, perKunci, pilihanAngka, teks, widgetBaru } from './medan';

// The running text.

const AJAKAN = 'Ketik "join" di komentar untuk ikut main! Kirim gift untuk bantu jagoanmu.';

const EVENT = ['follow', 'gift', 'share', 'langganan', 'donasi', 'join', 'target', 'top', 'rekor'] as const;

const DONASI_LAMA = 'Makasih {nama} atas donasi {rupiah}!';

const PESAN = bentuk({ teks: teks(300), label: teks(16), on: boolean(true) });

export type PesanTicker = ReturnType<typeof PESAN.bersihkan>;

/** The streamer's messages, from whichever field the widget's version kept them in. */
function bersihkanPesanTicker(masuk: unknown): PesanTicker[] {
  const { pesan, texts, text } = keRekam(masuk);
  // The old list comes first, then the single old text, then the built-in invitation. Wrapped as {
  // teks }, each entry gets its label and switch from the defaults of PESAN.
  const lama = () => (Array.isArray(texts) ? texts : [text || AJAKAN]).map((isi) => ({ teks: isi }));
  // An empty pesan is still an array, so a streamer who removed every message gets none, not the
  // invitation. Blank texts go before the cut and use up none of the ten places.
  return bacaDaftar(Array.isArray(pesan) ? pesan : lama())
    .map(PESAN.bersihkan)
    .filter((isi) => isi.teks)
    .slice(0, 10);
}

const TICKER = bentuk({
  cara: pilihan(['jalan', 'ganti'], 'jalan'),
  speed: pilihan(['pelan', 'sedang', 'cepat'], 'sedang'),
  arah: pilihan(['kiri', 'kanan'], 'kiri'),
  lamaPesan: hitungan(7, 4, 30),
  efekGanti: pilihan(['geser', 'pudar'], 'geser'),
  pemisah: pilihan(['', '•', '|', '★', '♡'], ''),
  labelOn: boolean(true),
  layar: pilihan(['potret', 'lanskap'], 'potret'),
  luarLive: boolean(false),
  /** Live events between the messages. */
  sisip: rekamDari(
    bentuk({
      on: boolean(false),
      cara: pilihan(['sela', 'antre'], 'sela'),
      lama: pilihanAngka([3, 4, 6], 4),
      follow: boolean(true),
      gift: boolean(true),
      share: boolean(true),
      langganan: boolean(true),
      donasi: boolean(true),
      join: boolean(false),
      minTier: hitungan(0, 0, 9),
      target: boolean(true),
      top: boolean(true),
      rekor: boolean(false),
      tiap: hitungan(3, 1, 10),
    }),
  ),
  teks: rekamDari(
    bentuk({
      label: teks(16),
      lainnya: teks(30),
      ev: perKunci(EVENT, (event) =>
        rekamDari(bentuk({ label: teks(16), teks: teks(100, '', event === 'donasi' ? [DONASI_LAMA] : []) })),
      ),
    }),
  ),
});

export function bersihkanWidgetTicker(masuk: unknown) {
  const lama = keRekam(masuk);
  const pesan = bersihkanPesanTicker(lama);
  // This must happen before the cleaning: the default of sisip.on is false, and the cleaner fills
  // in the other fields around { on: true }.
  const sisip = widgetBaru(lama) ? { on: true } : lama.sisip;
  // Older readers know the texts only.
  const texts = pesan.filter(({ on }) => on).map((isi) => isi.teks);
  // The messages and texts come last so that they replace the raw fields spread from the input.
  // Switched-off messages are already gone when the five are counted.
  return { ...lama, ...TICKER.bersihkan({ ...lama, sisip }), pesan, texts: texts.slice(0, 5) };
}
