/*
 * Draws the newest games as a strip of links with one dot per banner. The list is rebuilt from the
 * app state at every drawing; the only state kept here is the position, which follows the strip's
 * scrolling and lights the matching dot.
 */
import './banner.css';
import { type UIEvent, useState } from 'react';
import { ambilProfilHp, daftarGameHp } from '../../inti/katalog/game-hp';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import { namaTimGame } from '../../kit/gambar-game';
import { PilHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { susunBannerGame } from './banner-game';

/** "Tim Kawan lawan Tim Lawan · ringan untuk HP" */
export function subjudulBannerGame({ id }: { id: string }): string {
  const { maju, mundur } = namaTimGame(id);
  // A game without a profile is described as light.
  return `${TEKS_HP.timLawan(maju, mundur)} · ${ambilProfilHp(id)?.berat ? TEKS_HP.beratHp : TEKS_HP.ringanHp}`;
}

/** The newest games as a strip to swipe through. */
export function BannerGameBeranda() {
  const { games, gameBaru } = pakaiKeadaan((keadaan) => ({ games: daftarGameHp(keadaan), gameBaru: keadaan.gameBaru }));
  const [aktif, aturAktif] = useState(0);
  const banner = susunBannerGame(games, Date.now(), gameBaru);
  if (banner.length === 0) return null;
  // The nearest banner counts: scrolled 500 px in a strip 390 px wide, 1.28 rounds to 1. A strip
  // without width gives 0 / 0, and `|| 0` turns that NaN into the first banner.
  const ikutGeser = ({ currentTarget: { scrollLeft, clientWidth } }: UIEvent<HTMLElement>) =>
    aturAktif(Math.round(scrollLeft / clientWidth) || 0);
  // The list can shrink after a swipe: position 2 with two banners left becomes 1, so a dot stays
  // lit.
  const ke = Math.min(Math.max(aktif, 0), banner.length - 1);
  return (
    <section className="hp-banner" aria-label={TEKS_HP.yangBaru}>
      <div className="hp-banner-jalur" onScroll={ikutGeser}>
        {banner.map(({ id, nama, gambar, label, baru }) => (
          <a key={id} href={buatRuteHp('game', id)}>
            <img src={gambar} width={1600} height={900} alt="" loading="lazy" decoding="async" />
            <span>
              <PilHp nada={baru ? 'aksen' : 'redup'}>{label}</PilHp>
              <b>{nama}</b>
              <small>{subjudulBannerGame({ id })}</small>
            </span>
          </a>
        ))}
      </div>
      {banner.length > 1 && (
        <div className="hp-banner-titik" role="img" aria-label={TEKS_HP.kabarKe(ke + 1, banner.length)}>
          {banner.map(({ id }, i) => (
            <i key={id} className={i === ke ? 'aktif' : undefined} />
          ))}
        </div>
      )}
    </section>
  );
}
