/*
 * Shows the help screen, which works with or without a sign-in: questions, battery advice and a
 * way to get in touch. The sign-in state decides where the back link leads and whether the phone
 * setup can be repeated. The account record decides between a chat button and a link to the
 * service's site.
 */
import './akun.css';
import { useEffect } from 'react';
import { judulAplikasi } from '../../host/info-hp';
import { Ikon, Maskot } from '../../icons';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import { KartuHp, KepalaHp } from '../../kit/hp';
import { bukaRute } from '../../kit/hp/navigasi';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaTautanLuar } from '../host/jembatan-ponsel';
import { ASAL_SITUS_LAYANAN } from '../host/ponsel/tautan-boleh';
import { tandaiHpSiap, tandaiPanduanDibaca } from '../masuk/tanda-hp';
import { bukaWhatsApp, kontakWhatsApp } from './kontak';

/**
 * Each question also serves as the React key, so no two entries of one list may share the same
 * question.
 */
const TanyaJawab = ({ judul, isi }: { judul: string; isi: readonly (readonly [tanya: string, jawab: string])[] }) => (
  <KartuHp judul={judul} kelas="hp-tanya">
    {isi.map(([tanya, jawab]) => (
      <details key={tanya}>
        <summary>
          {tanya}
          <Ikon name="kanan" size={18} />
        </summary>
        <p>{jawab}</p>
      </details>
    ))}
  </KartuHp>
);

function ulangiSiap(): void {
  // The ready mark is taken back before the route changes, so the siap screen opens with it
  // already cleared.
  tandaiHpSiap(false);
  bukaRute(buatRuteHp('siap'));
}

/** Questions and answers, battery advice and the way to us; also without a sign-in. */
export function LayarBantuan() {
  const { masuk, me } = pakaiKeadaan(({ auth, me }) => ({ masuk: auth === 'in', me }));
  // Marks the guide as read for signed-in visitors only. Because masuk is a dependency, a sign-in
  // that completes while this screen is open still sets the mark.
  useEffect(() => {
    if (masuk) tandaiPanduanDibaca();
  }, [masuk]);
  // null when the record names no number, as without an account; the button then opens the site
  // and carries its host name as the label.
  const kontak = kontakWhatsApp(me);
  return (
    <>
      <KepalaHp judul={TEKS_HP.bantuanJudul} kembali={buatRuteHp(masuk ? 'beranda' : 'masuk')} bantuan={false} />
      <main className="hp-isi hp-bantuan">
        <div className="hp-bantuan-salam">
          <Maskot pose="ide" size={80} alt="" segera />
          <p>Pertanyaan yang sering muncul saat live dari HP.</p>
        </div>
        <TanyaJawab judul="Tanya jawab" isi={TEKS_HP.faq} />
        <TanyaJawab judul={TEKS_HP.bateraiJudul} isi={TEKS_HP.baterai(judulAplikasi())} />
        <div className="hp-kartu">
          {masuk && (
            <button type="button" className="btn" onClick={ulangiSiap}>
              <Ikon name="muat-ulang" size={20} />
              Ulangi HP siap
            </button>
          )}
          {kontak ? (
            <button type="button" className="btn utama" onClick={() => bukaWhatsApp(kontak, TEKS_HP.bantuanHubungi)}>
              <Ikon name="hubungi-chat" size={20} />
              Hubungi kami
            </button>
          ) : (
            <button type="button" className="btn" onClick={() => void bukaTautanLuar(`${ASAL_SITUS_LAYANAN}/`)}>
              <Ikon name="tautan-luar" size={20} />
              {new URL(ASAL_SITUS_LAYANAN).hostname}
            </button>
          )}
        </div>
        <small className="hp-akun-kaki">{TEKS_HP.tidakBerafiliasi}</small>
      </main>
    </>
  );
}
