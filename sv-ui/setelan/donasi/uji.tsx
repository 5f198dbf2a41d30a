/*
 * A dialog that sends a test donation, with a forecast before and the outcome after. Small hooks
 * find the rate, words and codes of the game that the donation will reach, and each render works
 * out the amount, its error and the forecast from the typed text. Sending posts the form, then
 * shows the answer briefly as a toast and in full inside the dialog. While a request runs, the
 * dialog can be neither closed nor sent again.
 */
import { useEffect, useRef, useState } from 'react';
import { adaModulRoblox } from '../../../sv-game/shared/roblox';
import { Ikon } from '../../icons';
import { panggilApi, pesanGalat } from '../../inti/api';
import { formatRupiah } from '../../inti/dasar/angka';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { pakaiKeadaan, tampilkanToast } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { Catatan, Isian, Modal, Segmen } from '../../kit';
import { bacaAngka } from '../../kit/baca-angka';
import { pilihSapaan } from '../../teks/sapaan';
import { pakaiSetelanGame } from '../toko';
import { PLATFORM_DONASI, type PlatformDonasi, type SetelanDonasi } from './setelan';
import { cekNominalUji, daftarTierRoyale, hasilDonasiUji, ringkasNominalUji } from './teks-uji';

/**
 * All within the range that cekNominalUji accepts, so a quick choice can be sent at once.
 */
const PILIHAN_DONASI_UJI_RP = [5000, 10_000, 25_000, 100_000];
/**
 * Fills the name field at first and stands in again when that is left blank.
 */
const NAMA_UJI = 'Donatur uji';

/**
 * `teks` is the main label, and for the message also what a click fills in; `ket` is a small
 * addition.
 */
interface Cip {
  teks: string;
  ket?: string;
}

/** Its rupiah a coin; null for a game without a rate. A page knows the rate of its own game, also of one in Roblox. */
function pakaiRpKoin(id: string, rpKoinHalaman: number): number | null {
  const { data } = pakaiSetelanGame<string>(id);
  // Until the settings of a game with a rate are loaded, the page's rate stands in. A null makes
  // the forecast use the fixed rate with its cap and tiers.
  return ambilDefinisiGame(id) || adaModulRoblox(id) ? (data?.join.rpKoin ?? rpKoinHalaman) : null;
}

/** The join words and codes that a donation's message can hold in that game; null when there are none. */
function pakaiInfoDonasiGame(id: string): { nama: string; kata: Cip[]; kode: Cip[] } | null {
  const { data } = pakaiSetelanGame(id);
  const def = ambilDefinisiGame(id);
  if (!def || !data) return null;
  // With the switch off the words choose no team, so they are not offered, while the codes still
  // are.
  const { donasiKata, kataMaju, kataMundur } = data.join;
  const kata = donasiKata
    ? [
        { teks: kataMaju, ket: def.TIM.maju.judul },
        { teks: kataMundur, ket: def.TIM.mundur.judul },
      ]
    : [];
  // The price is for the whole bundle: Rp20.000 for 5 reads "Rp20.000/5 aksi", and for 1
  // "Rp20.000/aksi".
  const kode = def.kodeDonasiAktif(data).map(({ e: { aksi }, kode, harga, tim }) => ({
    teks: `#${kode}`,
    ket: `${def.TIM[tim].judul} · ${formatRupiah(harga)}/${aksi.n > 1 ? `${aksi.n} aksi` : 'aksi'}`,
  }));
  // On null the dialog shows its general hint, and no chips for the message.
  return kata.length || kode.length ? { nama: def.nama, kata, kode } : null;
}

/**
 * Generic, so that the callbacks get back the caller's own chip with its extra fields, such as the
 * `nilai` of an amount.
 */
interface PropsDeretCip<T extends Cip> {
  label: string;
  cip: readonly T[];
  terpilih: (cip: T) => boolean;
  onPilih: (cip: T) => void;
}

/**
 * The key joins both texts, so two chips may share `teks` as long as their `ket` differs.
 */
const DeretCip = <T extends Cip>({ label, cip, terpilih, onPilih }: PropsDeretCip<T>) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset would bring a look and a legend of its own.
  <div className="dn-cip" role="group" aria-label={label}>
    {cip.map((satu) => (
      <button key={satu.teks + satu.ket} type="button" aria-pressed={terpilih(satu)} onClick={() => onPilih(satu)}>
        {satu.teks} {satu.ket && <small>{satu.ket}</small>}
      </button>
    ))}
  </div>
);

/** Where the live's game can't be seen now; a game of the streamer's own has neither. */
function tempatPutus({ session }: KeadaanAplikasi): 'roblox' | 'jendela' | '' {
  if (!session || session.gameCode === 'luar') return '';
  const tempat = adaModulRoblox(session.gameCode ?? '') ? 'roblox' : 'jendela';
  // Just an explicit false counts as cut off. While the link's state is unknown the result is ""
  // and no warning appears.
  return session.links?.[tempat]?.connected === false ? tempat : '';
}

/** A live of a game that plays on the phone closes its settings there; one of a game in Roblox does not. */
const ajakanLive = (game: string): string => {
  const ajakan = 'Mulai Live dulu, lalu kirim lagi dari sini.';
  return adaModulRoblox(game)
    ? ajakan
    : pilihSapaan(ajakan, 'Cobanya saat live dari PC: selama live dari HP halaman ini dikunci.');
};

/**
 * Without a live this is the strong warning, with a live whose game is cut off the milder one, and
 * otherwise nothing. `game` is the page's game and serves the advice on starting a live; the link
 * is that of the live's own game.
 */
function CatatanSesi({ game }: { game: string }) {
  const live = pakaiKeadaan(({ session }) => Boolean(session));
  const putus = pakaiKeadaan(tempatPutus);
  if (!live) {
    return (
      <Catatan tone="danger" icon="alert">
        <b>Tidak ada live yang berjalan.</b> Donasi uji sekarang tidak muncul di game maupun bacaan. {ajakanLive(game)}
      </Catatan>
    );
  }
  return (
    putus && (
      <Catatan tone="warn">
        <b>{putus === 'roblox' ? 'Game Roblox' : 'Jendela game'} belum tersambung.</b> Donasi tetap diproses, tapi
        efeknya tidak terlihat sampai {putus === 'roblox' ? 'game Roblox tersambung' : 'jendela game dibuka'}.
      </Catatan>
    )
  );
}

export interface PropsModalDonasiUji {
  set: SetelanDonasi;
  /** The page's game, and its rupiah a coin. */
  game: string;
  /**
   * Used when the settings of the target game give no rate.
   */
  rpKoin: number;
  onClose: () => void;
  onSent?: () => void;
}

export function ModalDonasiUji({ set, game, rpKoin: rpKoinHalaman, onClose, onSent }: PropsModalDonasiUji) {
  const [platform, aturPlatform] = useState<PlatformDonasi>('saweria');
  // Kept as typed, so a half-written amount is not rewritten under the cursor; the number is
  // derived from it at each render.
  const [nominal, aturNominal] = useState('25000');
  const [nama, aturNama] = useState(NAMA_UJI);
  const [pesan, aturPesan] = useState('Semangat bang!');
  const [mengirim, aturMengirim] = useState(false);
  // A new object for each answer, so the effect below scrolls again even when the text is the same
  // as before. The old note stays until the next answer replaces it.
  const [hasil, aturHasil] = useState<{ nada: 'ok' | 'warn'; teks: string } | null>(null);
  const tempatHasil = useRef<HTMLDivElement>(null);
  const live = pakaiKeadaan(({ session }) => Boolean(session));
  const profil = pakaiKeadaan((keadaan) => keadaan.royale);
  // A donation reaches the game that is live, whatever page it is sent from.
  const tujuan = pakaiKeadaan(({ session }) => session?.gameCode || game);
  const info = pakaiInfoDonasiGame(tujuan);
  const rpKoin = pakaiRpKoin(tujuan, rpKoinHalaman);
  // The browser's own number field takes "25.000" for 25.
  const rp = Math.round(bacaAngka(nominal, true) ?? 0);
  // Input that gives no number counts as 0 and so gets the message on the minimum. Any message
  // here marks the field, takes the place of the forecast and blocks sending.
  const salah = cekNominalUji(rp);

  // On a phone the answer stands below the fold, and who does not see it sends again.
  useEffect(() => {
    if (hasil) tempatHasil.current?.scrollIntoView({ block: 'center' });
  }, [hasil]);

  async function kirim() {
    aturMengirim(true);
    try {
      // A blank name is replaced, but an empty message is sent as it is.
      const body = { platform, rp, name: nama.trim() || NAMA_UJI, message: pesan.trim() };
      const jawaban = await panggilApi<'ujiDonasi'>('/v1/donations/test', { method: 'POST', body });
      // `rp`, `live` and `rpKoin` are those of the render in which sending began, so the sentence
      // fits the amount that was sent even if the field has changed since.
      const { pendek, panjang } = hasilDonasiUji(jawaban, rp, live, set, rpKoin);
      tampilkanToast(pendek);
      aturHasil({ nada: 'ok', teks: panjang });
      // Comes after an answer; a failed request goes to the catch and the parent hears nothing.
      onSent?.();
    } catch (galat) {
      tampilkanToast(pesanGalat(galat));
      aturHasil({ nada: 'warn', teks: pesanGalat(galat) });
    }
    // Reached after success and failure alike, because the catch does not throw on. Without it the
    // dialog would stay locked after an error.
    aturMengirim(false);
  }

  // Sending stays possible without a live, but the button then loses its main look and says that
  // there is no effect.
  const footer = (
    <>
      <button type="button" className="btn" disabled={mengirim} onClick={onClose}>
        Tutup
      </button>
      <button type="button" className={live ? 'btn utama' : 'btn'} disabled={mengirim || !!salah} onClick={kirim}>
        <Ikon name="play" size={16} /> {mengirim ? 'Mengirim…' : live ? 'Kirim donasi uji' : 'Kirim (tanpa efek)'}
      </button>
    </>
  );
  // A game with words or codes gets no tiers. At Rp100 a coin and a minimum of 5000, an amount of
  // 25000 reads "Rp25.000 = 250 koin".
  const ringkas = `${formatRupiah(rp)} = ${ringkasNominalUji(rp, set, info ? [] : daftarTierRoyale(profil), rpKoin)}`;
  // The modal's own ways to close are ignored during a request, as the disabled button is, so the
  // answer still has a place to appear. An amount chip counts as chosen by the parsed number, not
  // by the typed text. A message chip replaces the whole message, and is matched without regard to
  // case or outer spaces.
  return (
    <Modal
      title="Kirim donasi uji"
      sub="Saat live, bacaan dan efeknya jalan seperti donasi sungguhan."
      width={560}
      onClose={() => mengirim || onClose()}
      footer={footer}
    >
      <div className="dn-kartu">
        <CatatanSesi game={game} />
        <Isian id="dnTestPlatform" label="Platform">
          <Segmen
            label="Platform donasi uji"
            value={platform}
            options={PLATFORM_DONASI.map(({ key, name }) => [key, name] as const)}
            onChange={aturPlatform}
          />
        </Isian>
        <Isian id="dnTestRp" label="Nominal (Rp)" hint={salah ? <span className="dn-salah">{salah}</span> : ringkas}>
          <input
            id="dnTestRp"
            className={salah ? 'input salah' : 'input'}
            inputMode="numeric"
            autoComplete="off"
            aria-invalid={!!salah}
            value={nominal}
            onChange={({ target }) => aturNominal(target.value)}
          />
          <DeretCip
            label="Nominal cepat"
            cip={PILIHAN_DONASI_UJI_RP.map((nilai) => ({ nilai, teks: formatRupiah(nilai) }))}
            terpilih={({ nilai }) => nilai === rp}
            onPilih={({ nilai }) => aturNominal(String(nilai))}
          />
        </Isian>
        <Isian id="dnTestName" label="Nama donatur">
          <input
            id="dnTestName"
            className="input"
            maxLength={40}
            value={nama}
            onChange={({ target }) => aturNama(target.value)}
          />
        </Isian>
        <Isian
          id="dnTestMsg"
          label="Pesan"
          hint={
            info
              ? `Di ${info.nama}: kata tim di pesan memilih tim donatur, #kode menjalankan gift kolom tim. Klik untuk mengisi pesan.`
              : 'Maksimal 300 huruf.'
          }
        >
          <textarea
            id="dnTestMsg"
            className="input"
            rows={3}
            maxLength={300}
            value={pesan}
            onChange={({ target }) => aturPesan(target.value)}
          />
          {info && (
            <DeretCip
              label="Isi cepat pesan donasi"
              cip={[...info.kata, ...info.kode]}
              terpilih={({ teks }) => teks.toLowerCase() === pesan.trim().toLowerCase()}
              onPilih={({ teks }) => aturPesan(teks)}
            />
          )}
        </Isian>
        <div ref={tempatHasil} aria-live="polite">
          {hasil && <Catatan tone={hasil.nada}>{hasil.teks}</Catatan>}
        </div>
      </div>
    </Modal>
  );
}
