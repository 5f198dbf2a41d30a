/*
 * Leads the streamer from a fresh live into the game and draws the items that float over or stand
 * beside it. The guide keeps only its own small states; whether the broadcast has arrived, what
 * failed and what a tap does come from the page through props. The drawer button and the face
 * bubble both get their dragging from `pakaiSeret`, each under its own storage key. The bubble
 * owns the camera stream: its effect opens it when `aktif` turns true and must stop it again on
 * every way out.
 */
import './panduan-mulai.css';
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { letakTombolLaci } from '../../../sv-game/shared/letak-komentar';
import { adaJembatanHp, judulAplikasi } from '../../host/info-hp';
import { Ikon } from '../../icons';
import { KARTU_GAME_HP } from '../../inti/katalog/tabel-game-hp';
import { KepalaHp, LogoHp, PilHp } from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { pakaiMasihTerpasang } from '../../kit/kait';
import { TEKS_HP } from '../../teks/teks-hp';
import { cobaPanggilPonsel } from '../host/jembatan-ponsel';
import { pakaiTataLengkap } from '../host/tata-letak';
import { pakaiSeret } from './seret';

// What the live page lays over or beside the game frame.

// ---------------------------------------------------------------- start guide

const GAMBAR_PANDUAN_HP = ['./hp/panduan-1.webp', './hp/panduan-2.webp', './hp/panduan-3.webp'] as const;

/**
 * The guide pairs these steps with `GAMBAR_PANDUAN_HP` by index and uses the titles as React keys,
 * so keep the order and the number equal and the titles distinct.
 */
const langkahPanduanHp = (judul: string = judulAplikasi()): readonly (readonly [judul: string, isi: string])[] => [
  [TEKS_HP.langkah1Judul, TEKS_HP.langkah1Isi],
  [TEKS_HP.langkah2Judul, TEKS_HP.langkah2Isi(judul)],
  [TEKS_HP.langkah3Judul(judul), TEKS_HP.langkah3Isi],
];

/** TikTok viewers see an upright screen: a tablet on its side makes the game small. */
function KartuPutarTablet() {
  const { tata, arah } = pakaiTataLengkap();
  // Kept in memory only: the card returns when the guide is mounted anew on a tablet that still
  // lies on its side.
  const [ditutup, aturDitutup] = useState(false);
  if (ditutup || tata === 'hp' || arah !== 'mendatar') return null;
  return (
    <section className="hp-kartu hp-putar-tablet" aria-label={TEKS_HP.putarJudul}>
      <span className="hp-putar-gambar" aria-hidden="true">
        <i className="rebah" />
        <Ikon name="muat-ulang" size={24} />
        <i />
      </span>
      <div>
        <b>{TEKS_HP.putarJudul}</b>
        <p>{TEKS_HP.putarIsi}</p>
        <small className="redup">{TEKS_HP.putarCatatan}</small>
      </div>
      <button type="button" className="btn kecil" onClick={() => aturDitutup(true)}>
        {TEKS_HP.putarTetap}
      </button>
    </section>
  );
}

/**
 * One element stays mounted for both states, so as a status region it can announce the change from
 * waiting to found.
 */
function KotakTerbaca({ terbaca }: { terbaca: boolean }) {
  return (
    <div className={`hp-panduan-status ${terbaca ? 'ok' : ''}`} role="status">
      {terbaca ? (
        <img src="./hp/panduan-4.webp" width={56} height={56} alt="" />
      ) : (
        <span className="hp-panduan-putar" aria-hidden="true" />
      )}
      <span className="hp-panduan-teks">
        <b>{terbaca ? TEKS_HP.panduanTerbacaJudul : TEKS_HP.panduanMenunggu}</b>
        <span>{terbaca ? TEKS_HP.panduanTerbacaIsi : TEKS_HP.panduanMenungguIsi}</span>
      </span>
    </div>
  );
}

function TanyaBatal({ onBatal, onTidak }: { onBatal: () => Promise<unknown>; onTidak: () => void }) {
  const [sibuk, aturSibuk] = useState(false);
  const terpasang = pakaiMasihTerpasang();
  async function batalkan() {
    aturSibuk(true);
    // `onBatal` may settle without the live having ended, so both buttons have to become usable
    // again. If it did end, this component may be gone by then, hence the check before setting
    // state.
    try {
      await onBatal();
    } finally {
      if (terpasang()) aturSibuk(false);
    }
  }
  return (
    <fieldset className="hp-panduan-kaki" aria-label={TEKS_HP.panduanBatalTanya}>
      <b>{TEKS_HP.panduanBatalTanya}</b>
      <button type="button" className="btn" disabled={sibuk} onClick={onTidak}>
        Tidak
      </button>
      <button type="button" className="btn bahaya" disabled={sibuk} aria-busy={sibuk || undefined} onClick={batalkan}>
        Ya, batalkan
      </button>
    </fieldset>
  );
}

export interface PropsPanduanMulaiLive {
  /** The service reads the streamer's TikTok live. */
  terbaca: boolean;
  /**
   * Called by the main button only once `terbaca` is true, but by the skip link while it is still
   * false.
   */
  onMulai: () => void;
  /**
   * Both buttons of the question stay disabled until this promise settles.
   */
  onBatal: () => Promise<unknown>;
  /** Whether the live was started here. Elsewhere the ✕ ends nothing and leaves. */
  milikSini: () => boolean;
  onKeluar: () => void;
  /** What went wrong, "" for nothing. */
  galat: string;
  /** The game's name. */
  game: string;
}

/** The phone's settings open through the phone host only. */
function TipsJanganGanggu() {
  const isi = (
    <>
      <Ikon name="lonceng-mati" size={20} />
      {TEKS_HP.panduanJanganGanggu}
    </>
  );
  // Without the phone host the tip stays plain text, as a button would have nothing to open.
  if (!adaJembatanHp) return <p className="hp-panduan-tips">{isi}</p>;
  return (
    <button
      type="button"
      className="hp-panduan-tips"
      onClick={() => void cobaPanggilPonsel('pengaturan', { jenis: 'janganGanggu' })}
    >
      {isi}
      <b className="ujung">Buka</b>
    </button>
  );
}

/** Leads from a fresh live to the running game: how the broadcast starts in TikTok, and whether it has arrived. */
export function PanduanMulaiLive({ terbaca, onMulai, galat, game, ...tutup }: PropsPanduanMulaiLive) {
  // While true, the question takes the place of the start buttons. `milikSini` is asked at the tap
  // on ✕, not while drawing, so it answers for that moment. The start button is marked with
  // `aria-disabled` rather than `disabled`, which is why its click handler has to test `terbaca`
  // itself.
  const [tanyaBatal, aturTanyaBatal] = useState(false);
  return (
    <section className="hp-panduan">
      <KepalaHp
        judul={TEKS_HP.panduanJudul}
        tutup={() => (tutup.milikSini() ? aturTanyaBatal(true) : tutup.onKeluar())}
        bantuan={false}
        kanan={game && <PilHp nada="aksen">{game}</PilHp>}
      />
      <div className="hp-isi hp-panduan-isi">
        <KartuPutarTablet />
        <ol className="hp-daftar hp-panduan-langkah">
          {langkahPanduanHp().map(([judul, isi], i) => (
            <li key={judul}>
              <span className="hp-panduan-gambar">
                <img src={GAMBAR_PANDUAN_HP[i]} width={64} height={64} alt="" />
                <i aria-hidden="true">{i + 1}</i>
              </span>
              <span className="hp-panduan-teks">
                <b>{judul}</b>
                <span>{isi}</span>
              </span>
            </li>
          ))}
        </ol>
        {galat && (
          <KotakPesan nada="bahaya" role="alert">
            {galat}
          </KotakPesan>
        )}
        <KotakTerbaca terbaca={terbaca} />
        <TipsJanganGanggu />
      </div>
      {tanyaBatal ? (
        <TanyaBatal onBatal={tutup.onBatal} onTidak={() => aturTanyaBatal(false)} />
      ) : (
        <div className="hp-panduan-kaki">
          <button type="button" className="btn" onClick={() => void cobaPanggilPonsel('bukaTikTok')}>
            Buka TikTok
          </button>
          <button
            type="button"
            className="btn utama"
            aria-disabled={!terbaca || undefined}
            onClick={() => terbaca && onMulai()}
          >
            Mulai main
          </button>
          {!terbaca && (
            <button type="button" className="btn-tautan" onClick={onMulai}>
              {TEKS_HP.panduanLewati}
            </button>
          )}
        </div>
      )}
    </section>
  );
}

// ---------------------------------------------------------------- floating items

/** Side in pixels. */
const UKURAN_TOMBOL_LACI = 46;
const UKURAN_WAJAH = 120;

export interface PropsTombolLaci {
  /**
   * Chooses the place where the button stands until it has been dragged.
   */
  gameId: string;
  onTekan: () => void;
  /** Something in the drawer needs the streamer's eye. */
  tanda: boolean;
}

export function TombolLaci({ gameId, onTekan, tanda }: PropsTombolLaci) {
  // The key holds no game id: once dragged, the button keeps that place in every game, and
  // `letakTombolLaci` no longer counts. `onTekan` goes through the hook so that a drag does not
  // open the drawer.
  const { pegang, gaya } = pakaiSeret('kuali_pos', letakTombolLaci(gameId), onTekan);
  return (
    <button
      type="button"
      className="hp-tombol-laci"
      aria-label="Buka laci live"
      style={gaya(UKURAN_TOMBOL_LACI, UKURAN_TOMBOL_LACI)}
      {...pegang}
    >
      <LogoHp size={28} />
      {tanda && <i aria-hidden="true" />}
    </button>
  );
}

export interface PropsGelembungWajah {
  /** The camera runs only while viewers can see it. */
  aktif: boolean;
  /**
   * Called when the camera cannot be opened while the bubble still wants it.
   */
  onGagal: () => void;
}

/** The streamer's face over the game. */
export function GelembungWajah({ aktif, onGagal }: PropsGelembungWajah) {
  const video = useRef<HTMLVideoElement>(null);
  // Fractions of the free space: on a 400 by 800 screen the 120 pixel bubble starts at 280 × 0.04
  // = 11.2 from the left and 680 × 0.12 = 81.6 from the top.
  const { pegang, gaya } = pakaiSeret('wajah_pos', { x: 0.04, y: 0.12 });
  // Keeps `onGagal` out of the dependencies; a new function from the parent would otherwise
  // restart the camera.
  const gagal = useEffectEvent(onGagal);
  useEffect(() => {
    if (!aktif) return;
    // Held in a constant because the ref may already be null when the cleanup runs at unmount.
    const layar = video.current!;
    let aliran: MediaStream | undefined;
    let berlaku = true;
    // Stopping the tracks is what releases the camera; taking the stream off the video would not.
    // Does nothing while no stream has arrived.
    const matikan = () => {
      for (const trek of aliran?.getTracks() ?? []) trek.stop();
    };
    async function nyalakan() {
      // Only a preference: a camera that cannot deliver 480 by 480 still opens with what it has.
      const ukuran = { ideal: 480 };
      aliran = await navigator.mediaDevices.getUserMedia({
        video: { facingMode: 'user', width: ukuran, height: ukuran },
        audio: false,
      });
      // The cleanup ran before the stream existed and had nothing to stop, so a stream that comes
      // late is stopped here. Without this the camera would stay on.
      if (!berlaku) return matikan();
      layar.srcObject = aliran;
      // `play` also rejects when the source is taken away while it starts; that is no camera
      // failure and must not reach `gagal`.
      layar.play().catch(() => {});
    }
    // Refusal and a missing camera both end here. After the cleanup the error is ignored, so
    // leaving during the question does not count as a failure.
    nyalakan().catch(() => berlaku && gagal());
    return () => {
      berlaku = false;
      matikan();
      layar.srcObject = null;
    };
  }, [aktif]);
  return (
    <div className="hp-wajah" aria-hidden="true" style={gaya(UKURAN_WAJAH, UKURAN_WAJAH)} {...pegang}>
      <video ref={video} muted playsInline autoPlay />
    </div>
  );
}

/** Beside the upright game of a wide screen. */
export function SisiGambarLive({ gameId }: { gameId: string }) {
  // `hasOwn` keeps ids such as "constructor" from finding something inherited. An unknown game
  // gets no picture.
  const kartu = Object.hasOwn(KARTU_GAME_HP, gameId) ? KARTU_GAME_HP[gameId]! : '';
  // Made absolute against the page, since a relative address in a CSS variable may be resolved
  // against the stylesheet that uses it.
  const alamat = kartu && URL.canParse(kartu, document.baseURI) ? new URL(kartu, document.baseURI).href : kartu;
  const gaya = alamat ? ({ '--gambar': `url("${alamat}")` } as CSSProperties) : undefined;
  return <div className="hp-live-sisi" aria-hidden="true" style={gaya} />;
}
