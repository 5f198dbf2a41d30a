/*
 * Draws the card from which this phone starts a live, and carries the start out. The card gathers
 * the store, the phone's status and the streamer's stored answers, has one readiness list made of
 * them, and derives the tiles, the list of missing things and the button from it. A press goes to
 * `mulaiDariHp`, which asks for the session, keeps its id and opens the live page. By then the
 * card itself may be gone, so messages go to the line that the home owns and hands in.
 */
import type { CSSProperties, ReactNode } from 'react';
import { Ikon, Maskot } from '../../icons';
import { bolehLiveHp, layananHpAda } from '../../inti/katalog/game-hp';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import { buatRuteHp } from '../../inti/rute';
import { ambilKeadaan, pakaiKeadaan } from '../../inti/toko';
import { GambarGameHp, LogoGameHp, namaTimGame } from '../../kit/gambar-game';
import { BarisKesiapanHp, PilHp } from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { bukaRute } from '../../kit/hp/navigasi';
import { akhiriSesiLive, mulaiSesiLive } from '../../sambungan/live/sesi';
import { TEKS_HP } from '../../teks/teks-hp';
import { cekKesiapanLiveHp, type DaftarKesiapan, type ItemKesiapan } from '../game/kesiapan';
import { bukaTautanLuar, catatPonsel, cobaPanggilPonsel } from '../host/jembatan-ponsel';
import { simpanSesiHp } from '../host/live-ponsel';
import { aplikasiHpTerbaru, HALAMAN_UNDUH_HP } from '../kabar/apk';
import { type JawabanGameSeluler, jawabanGameSeluler, panduanDibaca } from '../masuk/tanda-hp';
import { mintaIzinNotifikasi } from '../perangkat/izin-notifikasi';
import { pakaiStatusPonsel } from '../perangkat/status-ponsel';

/** The card's own background, "none" when there is no address to load it from. */
function latarKartuMulai(): string {
  // Made absolute against the page, because a relative `url()` in a custom property can be
  // resolved against the stylesheet that uses it.
  const gambar = './hp/latar-beranda.webp';
  // `new URL` throws when the base cannot carry a relative path, as with a data: address. Asking
  // first costs the card its picture and not its drawing.
  return URL.canParse(gambar, document.baseURI) ? `url("${new URL(gambar, document.baseURI).href}")` : 'none';
}

// ---------------------------------------------------------------- what is ready

export interface PropsUbinSiapHp {
  ok: boolean;
  judul: string;
  isi: string;
  /** Route, "" for none. */
  ke: string;
}

/**
 * With a route the whole tile is a link; with "" it is a plain box that cannot be tapped.
 */
function UbinSiapHp({ ok, judul, isi, ke }: PropsUbinSiapHp) {
  const kelas = `hp-ubin-siap ${ok ? 'ok' : 'awas'}`;
  const isiUbin = (
    <>
      <span className="hp-siap-tanda" aria-hidden="true">
        {ok ? <Ikon name="cek" size={15} /> : <b>!</b>}
      </span>
      <b>{judul}</b>
      <small>{isi}</small>
    </>
  );
  return ke ? (
    <a className={kelas} href={ke}>
      {isiUbin}
    </a>
  ) : (
    <div className={kelas}>{isiUbin}</div>
  );
}

/** The tiles tell about these. */
const DI_UBIN = ['game', 'tiktok', 'server'];

/** What the card lists as not ready; the mobile-game menu also while nobody has looked whether it is there. */
export const itemBelumSiapBeranda = (
  { items }: Pick<DaftarKesiapan, 'items'>,
  gameSeluler: JawabanGameSeluler | '',
): ItemKesiapan[] =>
  items.filter(({ key, ok }) => !DI_UBIN.includes(key) && (key === 'gameSeluler' ? gameSeluler !== 'ada' : !ok));

/** Does what an item's button promises. */
function jalankanAksiKesiapan(ke: string): void {
  // Three words stand for an action and everything else is taken as a route. A new word needs its
  // branch here, or it would be opened as if it were a page.
  if (ke === 'unduh') void bukaTautanLuar(HALAMAN_UNDUH_HP);
  else if (ke === 'janganGanggu') void cobaPanggilPonsel('pengaturan', { jenis: ke });
  else if (ke === 'notifikasi') void mintaIzinNotifikasi();
  else bukaRute(ke);
}

/**
 * An item without an action gets no button, only its text.
 */
export const BarisBelumSiap = ({ label, note, action }: ItemKesiapan) => (
  <BarisKesiapanHp
    ok={false}
    judul={label}
    isi={note}
    aksi={action && { label: action.label, onClick: () => jalankanAksiKesiapan(action.to) }}
  />
);

// ---------------------------------------------------------------- the start

/** Starts a live of this phone. The card is gone once the session is in the store; the way to the live goes on. */
async function mulaiDariHp(game: string, setPesan: (pesan: string) => void): Promise<void> {
  setPesan('');
  const sesi = await mulaiSesiLive(game, { asal: 'hp' });
  // No session, nothing to open: the streamer stays on the home, and this function adds no message
  // of its own.
  if (!sesi?.id) return;
  // The service may answer with a live that does not count as one of a phone. It is ended at once,
  // and its id is neither kept nor opened.
  if (sesi.asal !== 'hp') {
    void catatPonsel('mulai_bukan_hp');
    // Awaited, because the message needs the outcome: an empty one leaves only the first sentence,
    // a failure is added behind it.
    const gagal = await akhiriSesiLive();
    return setPesan([TEKS_HP.hpBelumTersedia, gagal].filter(Boolean).join(' '));
  }
  // Kept before the route changes, so the id is already there when the live page opens.
  simpanSesiHp(sesi.id);
  bukaRute(buatRuteHp('live'));
}

export interface PropsTombolMulaiLive {
  bisa: boolean;
  /**
   * Changes the label and the hint but does not lock the button. Whoever sets it must also pass
   * `bisa` as false, as `KartuMulaiHp` does, or a second tap would start again.
   */
  memulai: boolean;
  onMulai: () => void;
  /** Below the button, while the start is possible and while it is not. */
  petunjuk: string;
  /**
   * Left undefined it falls back to the general text.
   */
  belumSiap?: string;
}

/**
 * While a start is under way `bisa` is false, yet the normal hint stays, so the text does not jump
 * to "not ready" for that moment.
 */
export const TombolMulaiLive = ({
  bisa,
  memulai,
  onMulai,
  petunjuk,
  belumSiap = TEKS_HP.mulaiBelumSiap,
}: PropsTombolMulaiLive) => (
  <div className="hp-mulai-tombol">
    <button
      type="button"
      className="btn utama besar"
      disabled={!bisa}
      aria-busy={memulai || undefined}
      onClick={onMulai}
    >
      <i className="hp-titik" aria-hidden="true" />
      {memulai ? 'Memulai…' : 'Mulai Live'}
    </button>
    <small>{bisa || memulai ? petunjuk : belumSiap}</small>
  </div>
);

interface PropsKepalaMulai {
  /** Picture of a narrow card. */
  logo?: ReactNode;
  judul: string;
  isi: string;
  /** The small link to the list of games. */
  ganti: string;
}

export const KepalaMulai = ({ logo, judul, isi, ganti }: PropsKepalaMulai) => (
  <div className="hp-mulai-kepala">
    {logo}
    <div>
      <h2>{judul}</h2>
      <p>{isi}</p>
    </div>
    <a className="btn kecil" href={buatRuteHp('game')}>
      {ganti}
    </a>
  </div>
);

const KotakTerkunci = () => (
  <div className="hp-mulai-terkunci" role="status">
    <Maskot pose="menunggu" size={56} alt="" />
    <div>
      <b>{TEKS_HP.liveHpTerkunci}</b>
      <small>{TEKS_HP.liveHpTerkunciIsi}</small>
    </div>
  </div>
);

/**
 * The narrow card has room for one sentence with the name; the wide one adds the two teams.
 */
function teksGame(game: InfoGame | null, pad: boolean): string {
  if (!game) return TEKS_HP.gameBelumDipilih;
  if (!pad) return TEKS_HP.gameDipilihTeks(game.name);
  const { maju, mundur } = namaTimGame(game.id);
  return `${game.name} · ${TEKS_HP.timLawan(maju, mundur)}`;
}

export interface PropsKartuMulaiHp {
  game: InfoGame | null;
  /** The home's message line. */
  pesan: string;
  /**
   * Belongs to the home and not to this card, so a message about a failed start still has a place
   * after the card is gone.
   */
  setPesan: (pesan: string) => void;
  pad: boolean;
}

/** Where a live of this phone starts: what is ready, what is missing, and the button. */
export function KartuMulaiHp({ game, pesan, setPesan, pad }: PropsKartuMulaiHp) {
  // The readiness list reads the whole record; these are the fields that change it.
  const { me, starting } = pakaiKeadaan(({ me, net, starting, docs, live }) => ({ me, net, starting, docs, live }));
  // The hook above only makes the card draw again; the values for the list come from this reading
  // of the whole store.
  const keadaan = ambilKeadaan();
  const status = pakaiStatusPonsel();
  const gameSeluler = jawabanGameSeluler();
  const layananAda = layananHpAda(me);
  // Locked means that the service offers phone lives but not to this account now. Without the
  // service the card is not locked: it keeps its button, disabled. When locked, a box takes the
  // button's place.
  const terkunci = layananAda && !bolehLiveHp(keadaan);
  const daftar = cekKesiapanLiveHp(keadaan, game?.id ?? '', { gameSeluler, status, versiOk: aplikasiHpTerbaru(me) });
  // `starting` is part of this, so the button is dead from the moment a start is under way and a
  // second tap does nothing.
  const bisa = daftar.ready && layananAda && !terkunci && !starting;

  // A list without a TikTok item counts as not linked, so the tile then leads to the page for
  // linking.
  const tiktok = daftar.items.some(({ key, ok }) => key === 'tiktok' && ok);
  const panduan = panduanDibaca();
  // Takes the answer about the mobile-game menu separately, since the menu is listed until the
  // answer is "ada", even when its item is ok.
  const belumSiap = itemBelumSiapBeranda(daftar, gameSeluler);
  // The wide card with a game shows its large picture and drops the logo. A wide card without a
  // game has no picture and falls back to the mascot.
  const gambar = pad && game;
  const logo = game ? <LogoGameHp g={game} size={56} /> : <Maskot pose="ide" size={56} alt="" />;
  return (
    <section
      className={`hp-kartu hp-mulai-live ${gambar ? 'ada-gambar' : ''}`}
      aria-label={TEKS_HP.siapLive}
      style={pad ? undefined : ({ '--latar': latarKartuMulai() } as CSSProperties)}
    >
      {gambar && (
        <div className="hp-mulai-gambar">
          <GambarGameHp g={game} />
          <PilHp nada="aksen">{TEKS_HP.gameDipilihPad}</PilHp>
        </div>
      )}
      <div className="hp-mulai-isi">
        <KepalaMulai
          logo={!gambar && logo}
          judul={TEKS_HP.siapLive}
          isi={teksGame(game, pad)}
          ganti={game ? 'Ganti' : 'Pilih game'}
        />
        <div className="hp-kisi-siap">
          <UbinSiapHp
            ok={tiktok}
            judul={TEKS_HP.ubinTiktok}
            isi={tiktok ? TEKS_HP.ubinTersambung : TEKS_HP.ubinBelum}
            ke={tiktok ? '' : buatRuteHp('tiktok')}
          />
          <UbinSiapHp
            ok={game !== null}
            judul={TEKS_HP.ubinGame}
            isi={game ? TEKS_HP.ubinSiap : TEKS_HP.ubinPilihDulu}
            ke={buatRuteHp('game', game?.id)}
          />
          <UbinSiapHp
            ok={panduan}
            judul={TEKS_HP.ubinPanduan}
            isi={panduan ? TEKS_HP.ubinSudahDibaca : TEKS_HP.ubinBacaDulu}
            ke={buatRuteHp('bantuan')}
          />
        </div>
        {belumSiap.length > 0 && (
          <ul className="hp-daftar" aria-label="Yang belum siap">
            {belumSiap.map((item) => (
              <BarisBelumSiap {...item} key={item.key} />
            ))}
          </ul>
        )}
        {pesan && (
          <KotakPesan nada="awas" role="status">
            {pesan}
          </KotakPesan>
        )}
        {terkunci ? (
          <KotakTerkunci />
        ) : (
          <TombolMulaiLive
            bisa={bisa}
            memulai={starting}
            onMulai={() => game && void mulaiDariHp(game.id, setPesan)}
            petunjuk={TEKS_HP.mulaiPetunjuk}
            // Nothing above is marked while only the service is out of reach.
            belumSiap={daftar.missing.find(({ key }) => key === 'server')?.note}
          />
        )}
      </div>
    </section>
  );
}
