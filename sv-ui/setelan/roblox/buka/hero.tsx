/*
 * Draws the banner of a Roblox game: pictures or a drawn scene at the back, and the title, the
 * launch button and the link status in front. The card's data decides the colours and the
 * background, with defaults for whatever it lacks. The launch button depends on the module's play
 * link alone, while the status line follows the shared store through `pakaiStatusSambungan`, which
 * other cards can use as well.
 */
import './buka.css';
import { type CSSProperties, useEffect, useState } from 'react';
import { Ikon } from '../../../icons';
import { pakaiKeadaan } from '../../../inti/toko';
import { pilihSapaan } from '../../../teks/sapaan';
import type { KartuEtalase, MomenEtalase } from '../etalase';
import { bukaGameDiRoblox } from '../game';
import { pakaiSambunganRoblox, type StatusSambunganRoblox, statusSambunganRoblox } from '../sambungan';

const JEDA_POSTER_MS = 5000;
const WARNA_BAWAAN = ['#173A5E', '#0E2236', '#FFD23F'] as const;

/** The game's link, kept current while the caller shows. */
export function pakaiStatusSambungan(game: string): StatusSambunganRoblox {
  // Called for its effect only; the status itself is read from the store in the next line.
  pakaiSambunganRoblox();
  return pakaiKeadaan((keadaan) => statusSambunganRoblox(keadaan, game));
}

function PosterBergilir({ list }: { list: readonly MomenEtalase[] }) {
  const [tampil, aturTampil] = useState(0);
  // The effect depends on the number of pictures, not on the array, so a parent that passes a new
  // array of the same length on a render does not restart the timer.
  const { length } = list;
  useEffect(() => {
    // One picture needs no timer, and viewers who ask for reduced motion keep the first one. The
    // preference is read when the effect runs, not watched afterwards.
    if (length < 2 || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    // The timer keeps ticking on a hidden page but skips the turn. The remainder wraps the index:
    // with 3 pictures, 2 is followed by 0.
    const ulang = setInterval(() => document.hidden || aturTampil((i) => (i + 1) % length), JEDA_POSTER_MS);
    return () => clearInterval(ulang);
  }, [length]);
  // All pictures stay in the page and the class `on` marks the current one. `img` is the key, so a
  // list must not hold the same picture twice. The caption is read with `?.` because the index can
  // lie past the end after the list gets shorter.
  return (
    <div className="lr-hero-poster" aria-hidden="true">
      {list.map(({ img }, i) => (
        <img key={img} src={img} alt="" className={i === tampil ? 'on' : undefined} loading={i ? 'lazy' : 'eager'} />
      ))}
      {list[tampil]?.nama && <span>{list[tampil].nama}</span>}
    </div>
  );
}

/** A bend of a running track with its finish line. */
const Lintasan = () => (
  <svg className="lr-hero-hias" viewBox="0 0 400 300" fill="none" aria-hidden="true">
    {[0, 1, 2, 3, 4].map((lajur) => {
      // Radii run from 96 to 232 in steps of 34. With a stroke of 31 that leaves a gap of 3
      // between lanes.
      const r = 96 + lajur * 34;
      // Up from the bottom edge, a quarter circle around the point (290, 270), then straight to
      // the right edge. For the inner lane the line starts at x = 194.
      const d = `M${290 - r} 300V270a${r} ${r} 0 0 1 ${r} ${-r}H400`;
      // Where the runner of this lane stands, in radians, one value per lane. He is drawn at the
      // top of the circle and turned by 90° minus the angle: 2.3 is about 132°, so he turns about
      // 42° to the left. Values between π/2 and π keep him on the bend, and his trail covers the
      // 0.3 radians behind him.
      const sudut = [2.3, 2.75, 1.95, 2.5, 2.15][lajur];
      return (
        <g key={lajur}>
          <path d={d} stroke="#fff" strokeOpacity={lajur % 2 ? 0.07 : 0.12} strokeWidth="31" />
          <g
            transform={`translate(290 270) rotate(${90 - (sudut * 180) / Math.PI})`}
            color={lajur === 2 ? undefined : '#fff'}
          >
            <path
              d={`M0 ${-r}a${r} ${r} 0 0 0 ${-r * Math.sin(0.3)} ${r - r * Math.cos(0.3)}`}
              stroke="currentColor"
              strokeOpacity=".28"
              strokeWidth="12"
              strokeLinecap="round"
            />
            <circle cy={-r} r="10" fill="currentColor" />
          </g>
        </g>
      );
    })}
    <path
      d="M335 22v168M355 22v168M345 32v158"
      stroke="#fff"
      strokeOpacity=".8"
      strokeWidth="10"
      strokeDasharray="10"
    />
  </svg>
);

/** Floating stones up to a flag. */
const BatuMelayang = () => (
  <svg className="lr-hero-hias" viewBox="0 0 400 300" aria-hidden="true">
    <circle cx="330" cy="72" r="58" fill="currentColor" opacity=".1" />
    <circle cx="330" cy="72" r="36" fill="currentColor" opacity=".14" />
    <path
      d="M60 122h84m-56-16h36M262 246h104m-72-16h48"
      stroke="#fff"
      strokeOpacity=".09"
      strokeWidth="22"
      strokeLinecap="round"
    />
    {[0, 1, 2, 3, 4].map((i) => (
      <g key={i} transform={`translate(${78 + i * 63} ${256 - i * 39})`} opacity={0.4 + i * 0.15}>
        <path d="M-29 4h58L17 22 2 33-18 20z" fill="#6d51a8" />
        <path d="M6 4h23L17 22 2 33z" fill="#4b3480" />
        <rect x="-32" y="-4" width="64" height="11" rx="5" fill="#2bb8a8" />
      </g>
    ))}
    <path d="M322 96V42l36 12-36 13" fill="currentColor" stroke="currentColor" strokeWidth="4" strokeLinejoin="round" />
  </svg>
);

export interface PropsHeroRoblox {
  /**
   * `linkMain` gives an empty string for a game that is not published yet.
   */
  K: { readonly GAME: string; readonly NAMA: string; linkMain(): string };
  judul: string;
  /**
   * Each field may be missing, so a game without a card can pass an empty object.
   */
  kartu: Partial<Pick<KartuEtalase, 'warna' | 'momen' | 'poster' | 'jenis' | 'desk'>>;
  /** Under the buttons of a published game. */
  catatan: string;
  /**
   * Shown only next to a working launch button, so it has no effect before the game is published.
   */
  linkHalaman?: string;
  /** What is drawn where there are no pictures. */
  hias?: 'lintasan' | 'batu';
}

export function HeroGameRoblox({ K, judul, kartu, catatan, linkHalaman, hias = 'lintasan' }: PropsHeroRoblox) {
  const { warna: [a, b, c] = WARNA_BAWAAN, momen = [], poster, jenis = 'Game Roblox', desk } = kartu;
  const { ada, live } = pakaiStatusSambungan(K.GAME);
  const terbit = K.linkMain() !== '';
  // A slide show needs at least two moments. With fewer, the poster stands alone, and without a
  // poster the drawn scene takes over.
  const gambar = momen.length > 1 ? momen : poster ? [{ img: poster, nama: '' }] : null;
  const Hias = hias === 'batu' ? BatuMelayang : Lintasan;
  // `live` is tested first, because it says more than `ada`: events are flowing, not just an
  // account linked.
  const status = live
    ? 'Tersambung · live mengalir ke game'
    : pilihSapaan(ada ? 'Tersambung ke akun Anda' : 'Belum tersambung · masukkan kode sambung');
  return (
    <section
      className="lr-hero"
      aria-label={`Buka game ${K.NAMA}`}
      style={{ '--a': a, '--b': b, '--c': c } as CSSProperties}
    >
      {gambar ? <PosterBergilir list={gambar} /> : <Hias />}
      <div className="lr-hero-isi">
        <small className="lr-hero-jenis">{jenis}</small>
        <h2>{judul}</h2>
        {desk && <p>{pilihSapaan(desk)}</p>}
        <div className="jajar">
          <button type="button" className="btn utama" disabled={!terbit} onClick={() => bukaGameDiRoblox(K.GAME)}>
            <Ikon name="play" size={18} /> Buka game di Roblox
          </button>
          {terbit && linkHalaman && (
            <a className="btn" href={linkHalaman} target="_blank" rel="noreferrer">
              Halaman game
            </a>
          )}
        </div>
        <b className={`lr-hero-status ${ada ? 'ok' : ''}`}>
          <i className="titik" aria-hidden="true" />
          {status}
        </b>
        <small>{terbit ? catatan : 'Game ini segera terbit di Roblox. Sementara masih diuji.'}</small>
      </div>
    </section>
  );
}
