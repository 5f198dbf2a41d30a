/*
 * Builds the account screen from cards for profile, TikTok link, privacy, device, settings,
 * sign-out and the request to delete the account. LayarAkun reads the account record from the
 * store and hands it down to the cards that need it, while the settings card reads the theme and
 * the phone's status for itself. The layout decides where the device card stands and whether the
 * privacy card shows its sample. Legal pages and the deletion chat leave the app through
 * bukaTautanLuar, and the phone's settings open through a call to the phone host.
 */
import '../sedang-live/sedang-live.css';
import './akun.css';
import { useState } from 'react';
import { adaJembatanHp, infoHp } from '../../host/info-hp';
import { Ikon } from '../../icons';
import { versiAplikasi } from '../../inti/dasar/versi';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import type { AkunSaya } from '../../inti/toko/keadaan';
import { BarisHp, KartuHp, KepalaHp, PilHp } from '../../kit/hp';
import { keluarAkun } from '../../sambungan/akun/masuk';
import { ringkasAkun } from '../../sambungan/akun/ringkasan-akun';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaTautanLuar, cobaPanggilPonsel } from '../host/jembatan-ponsel';
import { samarkanEmail } from '../host/live-ponsel';
import { ASAL_SITUS_LAYANAN } from '../host/ponsel/tautan-boleh';
import { pakaiTata } from '../host/tata-letak';
import { mintaIzinNotifikasi } from '../perangkat/izin-notifikasi';
import { pakaiStatusPonsel } from '../perangkat/status-ponsel';
import { FotoAvatar } from './foto-avatar';
import { KartuPrivasiAkun } from './kartu-privasi';
import { bukaWhatsApp, kontakWhatsApp } from './kontak';
import { fiturSedangLiveAktif } from './privasi';
import { LembarTema, namaTemaAplikasi } from './tema-aplikasi';

const JEDA_STATUS_MS = 30_000;

/**
 * The path must bring its own leading slash, as '/syarat' does, because it is appended directly to
 * the origin.
 */
const bukaSitus = (jalur: string) => void bukaTautanLuar(ASAL_SITUS_LAYANAN + jalur);

/**
 * The email passes through samarkanEmail before it is rendered, so keep that call when changing
 * the card.
 */
function KartuProfil({ me }: { me: AkunSaya | null }) {
  const { name, email } = ringkasAkun({ me });
  return (
    <section className="hp-kartu aksen hp-profil" aria-label="Profil">
      <FotoAvatar foto={me?.tiktok?.foto} ukuran={64} />
      <div>
        <b>{name}</b>
        <span className="redup">{samarkanEmail(email)}</span>
      </div>
    </section>
  );
}

function KartuTiktok({ me }: { me: AkunSaya | null }) {
  const { tiktok, tiktokAda } = ringkasAkun({ me });
  // Asks only whether a TikTok entry exists, which is not the same as tiktokAda. An entry without
  // tiktokAda shows the warning pill for an unverified account; no entry shows no pill at all, and
  // the link then says Sambungkan instead of Ganti.
  const tertaut = Boolean(me?.tiktok);
  return (
    <section className="hp-kartu hp-akun-tiktok" aria-label={TEKS_HP.akunTiktok}>
      <span className="hp-baris-ikon">
        <Ikon name="tersambung" size={20} />
      </span>
      <div>
        <small className="redup">{TEKS_HP.akunTiktok}</small>
        <b>{tiktok || TEKS_HP.akunBelumSambung}</b>
        {tertaut && (
          <PilHp nada={tiktokAda ? 'ok' : 'awas'} titik>
            {tiktokAda ? TEKS_HP.akunTersambung : TEKS_HP.akunBelumVerif}
          </PilHp>
        )}
      </div>
      <a
        className="btn kecil"
        href={buatRuteHp('tiktok')}
        aria-label={tertaut ? TEKS_HP.akunTiktokGanti : 'Sambungkan TikTok'}
      >
        {tertaut ? 'Ganti' : 'Sambungkan'}
      </a>
    </section>
  );
}

function KartuPerangkat() {
  const { merek, model, android, peramban, versiNama, versi, tampilan } = infoHp;
  // Dropping missing parts before the join avoids a stray space when only the brand or only the
  // model is known. With neither, the join gives an empty text and the general label takes over.
  const hp = [merek, model].filter(Boolean).join(' ') || (peramban ? 'Peramban' : 'HP ini');
  const terbaru = tampilan?.sumber === 'unduhan';
  return (
    <KartuHp judul={TEKS_HP.akunPerangkat}>
      <BarisHp ikon="hp" judul={hp} isi={android && `Android ${android}`} />
      <BarisHp
        ikon="info"
        judul={`Versi ${versiNama || versi || versiAplikasi}`}
        isi={terbaru && 'Tampilan terbaru sudah terpasang'}
      />
      <BarisHp ikon="dokumen" judul="Syarat" onClick={() => bukaSitus('/syarat')} kanan={null} />
      <BarisHp ikon="perisai" judul="Privasi" onClick={() => bukaSitus('/privasi')} kanan={null} />
    </KartuHp>
  );
}

function KartuPengaturan() {
  const tema = pakaiKeadaan(({ theme }) => theme);
  // Has three states that the notification row treats apart. false makes a tap ask for the
  // permission; true and undefined open the phone's settings, if there is a host. The words for on
  // and off appear only once a boolean is known.
  const izin = pakaiStatusPonsel(JEDA_STATUS_MS)?.izinNotif;
  const [pilihTema, aturPilihTema] = useState(false);
  const nilai = (teks: string) => <span className="hp-akun-nilai">{teks}</span>;
  // The phone's settings open through the phone host only.
  const bukaPengaturan = adaJembatanHp
    ? () => void cobaPanggilPonsel('pengaturan', { jenis: 'notifikasi' })
    : undefined;
  return (
    <KartuHp judul={TEKS_HP.akunPengaturan}>
      <BarisHp
        ikon="notifikasi"
        judul={TEKS_HP.akunNotifikasi}
        onClick={izin === false ? () => void mintaIzinNotifikasi() : bukaPengaturan}
        kanan={typeof izin === 'boolean' && nilai(izin ? TEKS_HP.akunNyala : TEKS_HP.akunMati)}
      />
      <BarisHp
        ikon="palet"
        judul={TEKS_HP.akunTema}
        onClick={() => aturPilihTema(true)}
        kanan={nilai(namaTemaAplikasi(tema))}
      />
      <BarisHp ikon="bantuan" judul={TEKS_HP.bantuanJudul} ke={buatRuteHp('bantuan')} />
      {pilihTema && <LembarTema onTutup={() => aturPilihTema(false)} />}
    </KartuHp>
  );
}

/**
 * Signing out takes two taps: biasa shows the plain button, tanya asks for confirmation, and
 * keluar disables both answers while the sign-out runs.
 */
function Keluar() {
  const [langkah, aturLangkah] = useState<'biasa' | 'tanya' | 'keluar'>('biasa');
  const sibuk = langkah === 'keluar';
  if (langkah === 'biasa') {
    return (
      <button type="button" className="btn" onClick={() => aturLangkah('tanya')}>
        <Ikon name="keluar" size={20} />
        Keluar
      </button>
    );
  }
  const keluar = () => {
    // Changes the step before the call starts, so that the disabled buttons keep a second tap from
    // starting another sign-out.
    aturLangkah('keluar');
    void keluarAkun();
  };
  return (
    <fieldset className="hp-kartu hp-akun-keluar" aria-label={TEKS_HP.akunKeluarTanya}>
      <b>{TEKS_HP.akunKeluarTanya}</b>
      <div>
        <button type="button" className="btn" disabled={sibuk} onClick={() => aturLangkah('biasa')}>
          Batal
        </button>
        <button type="button" className="btn bahaya" disabled={sibuk} aria-busy={sibuk || undefined} onClick={keluar}>
          Ya, keluar
        </button>
      </div>
    </fieldset>
  );
}

function HapusAkun({ me }: { me: AkunSaya | null }) {
  const kontak = kontakWhatsApp(me);
  // Deletion is requested in a chat, so an account record without a WhatsApp number leaves the
  // whole block out.
  if (!kontak) return null;
  return (
    <div className="hp-akun-hapus">
      <button type="button" className="btn kecil bahaya" onClick={() => bukaWhatsApp(kontak, TEKS_HP.akunPesanHapus)}>
        Minta hapus akun
      </button>
      <small className="redup">{TEKS_HP.akunHapusIsi}</small>
    </div>
  );
}

/** Who is signed in, what others see of it, and this phone's own settings. */
export function LayarAkun() {
  const me = pakaiKeadaan((keadaan) => keadaan.me);
  // Any layout other than 'hp' counts as pad. The two opposite conditions below place the device
  // card exactly once: under the TikTok card with pad, after the settings without it.
  const pad = pakaiTata() !== 'hp';
  return (
    <>
      <KepalaHp judul={TEKS_HP.tabAkun} />
      <main className="hp-isi lebar hp-akun">
        <div>
          <KartuProfil me={me} />
          <KartuTiktok me={me} />
          {pad && <KartuPerangkat />}
        </div>
        <div>
          {fiturSedangLiveAktif(me) && <KartuPrivasiAkun me={me} pad={pad} />}
          <KartuPengaturan />
          {!pad && <KartuPerangkat />}
          <Keluar />
          <HapusAkun me={me} />
          <small className="hp-akun-kaki">{TEKS_HP.tidakBerafiliasi}</small>
        </div>
      </main>
    </>
  );
}
