/*
 * Signs a streamer in with two screens: the first sends a code to an e-mail address, the second
 * checks the six digits. They pass each other nothing directly; the address, the time of the last
 * sending and a code returned by the service are read from storage, so the code screen can also be
 * opened afresh. Typing, pasting and submitting a code all end in the same check. A successful
 * check does not navigate from here; the form simply stays locked.
 */
import './masuk.css';
import { type FormEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import { adaJembatanHp } from '../../host/info-hp';
import { simpanHp } from '../../host/simpanan-hp';
import { Ikon } from '../../icons';
import { buatRuteHp } from '../../inti/rute';
import {
  emailMasukTersimpan,
  KUNCI_KIRIM_AT,
  KUNCI_KODE_DEV,
  kirimKodeMasuk,
  kodeDevTersimpan,
  LogoHp,
  penyimpananSesi,
  sudahSetujuHp,
} from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { bukaRute, gantiRute } from '../../kit/hp/navigasi';
import { pakaiDetik } from '../../kit/kait';
import { TEKS_HP } from '../../teks/teks-hp';
import { ASAL_SITUS_LAYANAN, panggilPonsel } from '../host/jembatan-ponsel';
import { pesanGalatHp } from '../host/ponsel/pesan-galat';
import { verifikasiKodeMasuk } from './masuk-hp';

// Signing in by a code that comes with an e-mail. There are no passwords; the first sign-in makes the account.

/** ms between two codes to one address. */
const JEDA_KIRIM_ULANG_KODE = 60_000;

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
/**
 * The pattern in `tempel`, the label and the placeholder of the code field spell out the same
 * length on their own and have to change with it.
 */
const PANJANG_KODE = 6;

/** When the last code was sent, 0 = none. */
const bacaWaktuKirimKode = (): number => Number(penyimpananSesi.get(KUNCI_KIRIM_AT)) || 0;

interface PropsBingkaiMasuk {
  logo: number;
  judul: string;
  isi: ReactNode;
  children: ReactNode;
}

/**
 * Stands outside the two screens on purpose: a component created inside one would be a new type at
 * each render, and React would rebuild the form and drop the focus while somebody types.
 */
const BingkaiMasuk = ({ logo, judul, isi, children }: PropsBingkaiMasuk) => (
  <main className="hp-masuk">
    <header>
      <LogoHp size={logo} />
      <h1>{judul}</h1>
      <p>{isi}</p>
    </header>
    <div className="hp-masuk-isi">{children}</div>
  </main>
);

/** Only the phone app keeps the screen off the broadcast; a browser shows it. */
const BarisRahasia = () =>
  adaJembatanHp && (
    <p className="hp-masuk-rahasia">
      <Ikon name="terkunci" size={18} />
      {TEKS_HP.masukRahasia}
    </p>
  );

// ---------------------------------------------------------------- e-mail

export function LayarMasukHp() {
  // The function itself is passed, so storage is read for the first render only and later typing
  // is not overwritten.
  const [email, aturEmail] = useState(emailMasukTersimpan);
  const [setuju, aturSetuju] = useState(sudahSetujuHp);
  const [galat, aturGalat] = useState('');
  const [mengirim, aturMengirim] = useState(false);

  // Checks address and consent before anything is sent, then stores what the code screen needs and
  // opens it. A failure leaves the streamer here with the message and the address still in the
  // field.
  async function kirim(kejadian: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew.
    kejadian.preventDefault();
    const alamat = email.trim();
    if (!EMAIL.test(alamat)) return aturGalat(TEKS_HP.masukEmailSalah);
    if (!setuju) return aturGalat(TEKS_HP.masukPerluSetuju);
    aturGalat('');
    aturMengirim(true);
    try {
      const { devCode = '' } = await kirimKodeMasuk(alamat);
      // Written even when the answer holds no code, so that one stored by an earlier request is
      // replaced by an empty string.
      penyimpananSesi.set(KUNCI_KODE_DEV, devCode);
      // Consent is remembered only once a code went out; a failed request leaves the stored mark
      // as it was.
      simpanHp('setuju', '1');
      // Comes after the writes above, since the code screen takes its starting value from storage
      // when it is first rendered.
      bukaRute(buatRuteHp('kode'));
    } catch (sebab) {
      aturGalat(pesanGalatHp(sebab));
    } finally {
      aturMengirim(false);
    }
  }

  return (
    <BingkaiMasuk logo={84} judul="Sorvani" isi={TEKS_HP.masukTagline}>
      <form className="hp-kartu" noValidate onSubmit={kirim}>
        <h2>{TEKS_HP.masukKartu}</h2>
        <div className="isian">
          <label htmlFor="hpEmail">Email</label>
          <input
            id="hpEmail"
            className="input besar"
            type="email"
            inputMode="email"
            autoComplete="email"
            autoCapitalize="none"
            spellCheck={false}
            placeholder="nama@email.com"
            value={email}
            disabled={mengirim}
            aria-invalid={galat !== '' || undefined}
            aria-describedby={galat ? 'hpMasukErr' : 'hpMasukPetunjuk'}
            onChange={({ target }) => {
              aturEmail(target.value);
              // An old complaint goes away with the first change; the field's description then
              // points to the hint again.
              aturGalat('');
            }}
          />
          <small className="redup" id="hpMasukPetunjuk">
            {TEKS_HP.masukPetunjuk}
          </small>
        </div>
        <label className="hp-masuk-setuju">
          <input
            type="checkbox"
            checked={setuju}
            disabled={mengirim}
            onChange={({ target }) => {
              aturSetuju(target.checked);
              aturGalat('');
            }}
          />
          <span>
            Aku berumur 18 tahun ke atas dan setuju{' '}
            <a href={`${ASAL_SITUS_LAYANAN}/syarat`} target="_blank" rel="noopener">
              Syarat
            </a>
            {' & '}
            <a href={`${ASAL_SITUS_LAYANAN}/privasi`} target="_blank" rel="noopener">
              Privasi
            </a>
            .
          </span>
        </label>
        {galat && (
          <KotakPesan nada="bahaya" role="alert" id="hpMasukErr">
            {galat}
          </KotakPesan>
        )}
        <button type="submit" className="btn utama besar" disabled={mengirim} aria-busy={mengirim || undefined}>
          {mengirim ? 'Mengirim kode…' : 'Kirim kode masuk'}
        </button>
      </form>
      <BarisRahasia />
      <footer>
        <a href={buatRuteHp('bantuan')}>Butuh bantuan?</a>
        <small>{TEKS_HP.tidakBerafiliasi}</small>
      </footer>
    </BingkaiMasuk>
  );
}

// ---------------------------------------------------------------- code

/** Seconds until another code may be sent; counts down on its own. */
function pakaiTungguKirim(): number {
  // Worked out from the clock at each render instead of counted down, so leaving the screen and
  // coming back does not restart the wait. Sent 18.5 s ago: (60000 - 18500) / 1000 = 41.5, shown
  // as 42. With no stored time the difference is huge and the wait is 0.
  const lewat = Date.now() - bacaWaktuKirimKode();
  // A code that was sent in the future: the phone's clock was set back since, and says nothing about the wait.
  const sisa = lewat < 0 ? 0 : Math.max(0, Math.ceil((JEDA_KIRIM_ULANG_KODE - lewat) / 1000));
  // Called at every render, as hooks must be; only its argument turns the ticking off once the
  // wait is over.
  pakaiDetik(sisa > 0);
  return sisa;
}

/**
 * Takes the code for the stored address. `ketik` cleans what arrives and starts `periksa` at the
 * sixth digit, `tempel` feeds the clipboard through `ketik`, and the submit button calls `periksa`
 * with what the field holds.
 */
export function LayarKodeHp() {
  const email = emailMasukTersimpan();
  // May start filled with a stored code. That alone starts no check, because only `ketik` and the
  // submit do; the button is then enabled and waits for a press.
  const [kode, aturKode] = useState(kodeDevTersimpan);
  const [galat, aturGalat] = useState('');
  const [kabar, aturKabar] = useState('');
  const [memeriksa, aturMemeriksa] = useState(false);
  const [mengirim, aturMengirim] = useState(false);
  /** Two changes of the field in one go must not start two checks. */
  const berjalan = useRef(false);
  const tunggu = pakaiTungguKirim();

  // Without an address there is nothing to check a code against. The change of route waits for the
  // effect because rendering must not have side effects; until then the screen renders nothing.
  useEffect(() => {
    if (!email) gantiRute(buatRuteHp('masuk'));
  }, [email]);

  // Gets the digits as an argument because a value just set with `aturKode` is not visible in
  // `kode` before the next render.
  async function periksa(isi: string) {
    // A ref changes at once, whereas `memeriksa` would still read false for a second call made
    // before the next render.
    if (berjalan.current) return;
    if (isi.length !== PANJANG_KODE) return aturGalat(TEKS_HP.kodeSalahBentuk);
    berjalan.current = true;
    aturGalat('');
    aturMemeriksa(true);
    try {
      // Loads the signed-in half of the app first if need be, so a failed download ends in the
      // catch below just like a wrong code.
      await verifikasiKodeMasuk(email, isi);
      // After success neither `berjalan` nor `memeriksa` is reset, which keeps the used code from
      // being sent again while the app moves on.
      penyimpananSesi.set(KUNCI_KODE_DEV, '');
    } catch (sebab) {
      // Opens the lock for another attempt; the digits stay in the field to be corrected.
      berjalan.current = false;
      aturGalat(pesanGalatHp(sebab));
      aturMemeriksa(false);
    }
  }

  function ketik(teks: string) {
    // Keeps digits only and cuts to length: "12 34-56" becomes "123456", and a seventh digit is
    // dropped.
    const angka = teks.replace(/\D/g, '').slice(0, PANJANG_KODE);
    aturKode(angka);
    aturGalat('');
    if (angka.length === PANJANG_KODE) void periksa(angka);
  }

  async function tempel() {
    // A failed call to the phone counts as no text, so it ends in the same message as a clipboard
    // without a code.
    const jawaban = await panggilPonsel('tempel').catch(() => null);
    // The code may sit inside a longer message: "Kode: 482913" gives "482913".
    const ditemukan = jawaban?.teks?.match(/\d{6}/);
    if (ditemukan) ketik(ditemukan[0]);
    else aturGalat(TEKS_HP.kodeTempelKosong);
  }

  async function kirimUlang() {
    aturGalat('');
    aturKabar('');
    aturMengirim(true);
    try {
      const { devCode } = await kirimKodeMasuk(email);
      // Replaces the field only if the service returned a code; otherwise what was typed stays. It
      // bypasses `ketik`, so no check starts by itself.
      if (devCode) aturKode(devCode);
      aturKabar(TEKS_HP.kodeTerkirimLagi);
    } catch (sebab) {
      aturGalat(pesanGalatHp(sebab));
    } finally {
      aturMengirim(false);
    }
  }

  // Has to stand below the hooks, which React needs in the same order at every render.
  if (!email) return null;
  return (
    <BingkaiMasuk logo={64} judul={TEKS_HP.kodeJudul} isi={TEKS_HP.kodeIsi(email)}>
      <form
        className="hp-kartu"
        noValidate
        onSubmit={(kejadian) => {
          kejadian.preventDefault();
          void periksa(kode);
        }}
      >
        <div className="isian">
          <label htmlFor="hpKode">Kode 6 angka</label>
          <input
            id="hpKode"
            className="input hp-masuk-kode angka"
            inputMode="numeric"
            autoComplete="one-time-code"
            pattern="[0-9]*"
            placeholder="••••••"
            value={kode}
            disabled={memeriksa}
            aria-invalid={galat !== '' || undefined}
            aria-describedby={galat ? 'hpKodeErr' : undefined}
            onChange={({ target }) => ketik(target.value)}
          />
        </div>
        <button type="button" className="btn" disabled={memeriksa} onClick={tempel}>
          <Ikon name="salin" size={18} />
          Tempel kode
        </button>
        {galat ? (
          <KotakPesan nada="bahaya" role="alert" id="hpKodeErr">
            {galat}
          </KotakPesan>
        ) : (
          kabar && (
            <KotakPesan nada="ok" role="status">
              {kabar}
            </KotakPesan>
          )
        )}
        <button
          type="submit"
          className="btn utama besar"
          disabled={memeriksa || kode.length !== PANJANG_KODE}
          aria-busy={memeriksa || undefined}
        >
          {memeriksa ? 'Memeriksa…' : 'Masuk'}
        </button>
      </form>
      <div className="hp-masuk-tautan">
        <button
          type="button"
          className="btn-tautan"
          disabled={tunggu > 0 || mengirim || memeriksa}
          aria-busy={mengirim || undefined}
          onClick={kirimUlang}
        >
          {tunggu > 0 ? `Kirim ulang (${tunggu})` : 'Kirim ulang kode'}
        </button>
        <a className="btn-tautan" href={buatRuteHp('masuk')}>
          Ganti email
        </a>
      </div>
      <BarisRahasia />
    </BingkaiMasuk>
  );
}
