/*
 * Draws the parts of the home that stand there between two lives: the TikTok chip, a glimpse of
 * running lives, the last live and the service's announcement. The chip and the announcement
 * follow the shared store, while the last live loads the list of sessions by itself. The cards for
 * the last live and the announcement draw nothing when they have nothing to tell, so whoever
 * places them need not ask first. Closing the announcement writes to the phone's storage as well
 * as to the store.
 */
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan, ubahKeadaan } from '../../inti/toko';
import type { BarisSesi } from '../../inti/toko/keadaan';
import { pakaiMuatData } from '../../inti/toko/muat-data';
import { LogoGameHp } from '../../kit/gambar-game';
import { hurufBesarAwal, SPASI_TETAP } from '../../kit/huruf';
import { muatDaftarSesi } from '../../sambungan/live/riwayat';
import { cariGameSesi, hitungDurasiSesi } from '../../sambungan/live/teks-sesi';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaTautanLuar } from '../host/jembatan-ponsel';
import { bacaPengumumanDitutup, pengumumanBerlaku, penyimpananLokalAman, tutupPengumuman } from '../kabar';
import { angkaRingkas, bacaInteraksi, labelHari, ringkasanSesi, teksLamaLive } from '../laporan/teks';
import { CuplikanSedangLive } from '../sedang-live/sedang-live';

// What the home tells between two lives.

/** The header's word on the TikTok link. */
export function CipTiktokHp() {
  // No account yet, no link and an empty handle all count as not linked, so the chip invites to
  // link until a handle is known.
  const tersambung = pakaiKeadaan(({ me }) => Boolean(me?.tiktok?.handle));
  const isi = (
    <>
      <i className="hp-titik" aria-hidden="true" />
      {tersambung ? TEKS_HP.tiktokTersambung : TEKS_HP.tiktokBelum}
    </>
  );
  // Only the missing link leads somewhere; once linked the chip is plain text.
  return tersambung ? (
    <span className="hp-cip nada-ok">{isi}</span>
  ) : (
    <a className="hp-cip nada-awas" href={buatRuteHp('tiktok')}>
      {isi}
    </a>
  );
}

export const BagianSedangLiveBeranda = ({ pad }: { pad: boolean }) => (
  <section className="hp-bagian" aria-label={TEKS_HP.sedangLive}>
    <div className="hp-bagian-kepala">
      <h2>
        <i className="hp-titik" aria-hidden="true" />
        {TEKS_HP.sedangLive}
      </h2>
      <a href={buatRuteHp('sedang')}>
        {TEKS_HP.lihatSemua}
        <Ikon name="kanan" size={16} />
      </a>
    </div>
    <p className="redup">{TEKS_HP.sedangLiveIsi}</p>
    <CuplikanSedangLive maks={3} gaya={pad ? 'daftar' : 'kartu'} />
  </section>
);

// ---------------------------------------------------------------- the last live

/** The numbers of a live that its row knows. */
function ubinLiveTerakhir(baris: BarisSesi): [angka: string, label: string][] {
  const ringkasan = ringkasanSesi(baris);
  // Without any interaction data both names are undefined, and the choice below falls through to
  // the rounds.
  const { like, penontonPuncak } = bacaInteraksi(ringkasan) ?? {};
  const ubin: [string, string][] = [
    [teksLamaLive(hitungDurasiSesi(baris)), TEKS_HP.ubinLamaLive],
    [angkaRingkas(baris.gifts), TEKS_HP.ubinGiftMasuk],
  ];
  // A missing count becomes NaN, which is not above 0, so no tile is made of it.
  const ronde = Number(ringkasan.rounds);
  // At most one third tile: the peak goes before the likes, the likes before the rounds. A
  // measured 0 counts: with a peak of 0 and 50 likes the tile shows the peak. Rounds need at least
  // one.
  if (typeof penontonPuncak === 'number') ubin.push([angkaRingkas(penontonPuncak), TEKS_HP.ubinPuncak]);
  else if (typeof like === 'number') ubin.push([angkaRingkas(like), TEKS_HP.ubinLike]);
  else if (ronde > 0) ubin.push([String(ronde), TEKS_HP.ubinRonde]);
  return ubin;
}

export function KartuLiveTerakhir({ pad }: { pad: boolean }) {
  const { data } = pakaiMuatData(() => muatDaftarSesi());
  // Takes the first ended row in the order in which the list arrives, so a live that still runs is
  // passed over.
  const baris = data?.find(({ status }) => status === 'ended');
  // Also the case while the list is loading: the card appears only when there is a live to show.
  if (!baris) return null;
  const game = cariGameSesi(baris);
  const hari = hurufBesarAwal(labelHari(baris.started_at));
  // Only the wide layout writes all three in one line; the narrow one shows the day and leaves the
  // rest to the tiles. The fixed space keeps the number and "gift" on the same line.
  const rinci = [hari, teksLamaLive(hitungDurasiSesi(baris)), `${formatAngka(baris.gifts)}${SPASI_TETAP}gift`];
  return (
    <a
      className="hp-kartu hp-live-terakhir"
      href={buatRuteHp('riwayat', baris.id)}
      aria-label={TEKS_HP.liveTerakhirLabel(game.name, hari)}
    >
      <span className="hp-live-terakhir-kepala">
        <LogoGameHp g={game} size={48} />
        <span>
          <small>{TEKS_HP.liveTerakhirKamu}</small>
          <b>{game.name}</b>
          <small>{pad ? rinci.join(' · ') : hari}</small>
        </span>
        <Ikon name="kanan" size={18} class="hp-baris-panah" />
      </span>
      {!pad && (
        <span className="hp-angka-live">
          {ubinLiveTerakhir(baris).map(([angka, label]) => (
            <span key={label}>
              <small>{label}</small>
              <b className="angka">{angka}</b>
            </span>
          ))}
        </span>
      )}
    </a>
  );
}

// ---------------------------------------------------------------- the service's word

export function KartuPengumuman() {
  const pengumuman = pakaiKeadaan(({ pengumumanKabar }) => pengumumanKabar);
  // The storage is read at each drawing, so an announcement closed on an earlier visit stays away.
  // Below this line there is an announcement to take apart.
  if (!pengumumanBerlaku(pengumuman, bacaPengumumanDitutup(penyimpananLokalAman()))) return null;
  const { id, judul, isi, gambar, tautan } = pengumuman;
  const tutup = () => {
    // Both steps are needed: the stored id keeps the announcement away after a reload, and
    // clearing the store takes the card off the screen now.
    tutupPengumuman(penyimpananLokalAman(), id);
    ubahKeadaan({ pengumumanKabar: null });
  };
  return (
    <section className="hp-kartu aksen hp-pengumuman" aria-label={judul}>
      {gambar && <img src={gambar} alt="" loading="lazy" decoding="async" />}
      <b>{judul}</b>
      <p>{isi}</p>
      <div className="jajar">
        {tautan && (
          <button type="button" className="btn utama kecil" onClick={() => void bukaTautanLuar(tautan)}>
            {TEKS_HP.selengkapnya}
          </button>
        )}
        <button type="button" className="btn kecil" aria-label={TEKS_HP.tutupPengumuman} onClick={tutup}>
          {TEKS_HP.tutup}
        </button>
      </div>
    </section>
  );
}
