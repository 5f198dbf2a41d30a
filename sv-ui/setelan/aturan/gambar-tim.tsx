/*
 * Draws the small pictures that explain team rules: changing teams, a podium for each team,
 * leftovers carried into the next round, and strength that one coin buys. Each picture places
 * shared figures, arrows and shapes at fixed coordinates on one 240 by 96 canvas. Team colours
 * come in as props with fallbacks, while labels and dividers take the text colour around them.
 * Nothing here holds state.
 */
import type { ReactNode } from 'react';

const KUNING = '#ffd23f';
const JINGGA = '#f06a1c';
const HIJAU = '#2f8a2a';

/**
 * The round caps and joins set here are inherited by every stroke inside, and the whole drawing is
 * hidden from screen readers.
 */
const Kanvas = ({ children }: { children: ReactNode }) => (
  <svg className="kt-gambar" viewBox="0 0 240 96" aria-hidden="true" strokeLinecap="round" strokeLinejoin="round">
    {children}
  </svg>
);

/** A viewer who stands on (x, y). */
const Tokoh = ({ x, y, warna, skala = 1 }: { x: number; y: number; warna: string; skala?: number }) => (
  <g transform={`translate(${x} ${y}) scale(${skala})`} fill={warna}>
    <path d="M-13 0v-9a13 13 0 0 1 26 0v9z" />
    <circle cy="-32" r="9" />
    <path d="M-3.2-33v1M3.2-33v1M-3-28.5q3 2.5 6 0" fill="none" stroke="#1b1530" strokeWidth="1.6" />
  </g>
);

/**
 * Without the empty fill, SVG would paint the area under the curve black.
 */
const Panah = ({ d }: { d: string }) => <path d={d} fill="none" stroke={KUNING} strokeWidth="4" />;

export interface WarnaGambarTim {
  a?: string;
  b?: string;
  tokohA?: string;
  tokohB?: string;
}

/**
 * The doors span 24 to 84 and 156 to 216, which leaves the middle free for both arrows. The
 * figures stand at 82.5, the upper edge of the 3 wide line drawn at 84.
 */
export const GambarPindahTim = ({ a = JINGGA, b = HIJAU, tokohA = '#ffad4a', tokohB = '#7fd05a' }: WarnaGambarTim) => (
  <Kanvas>
    {[
      { x: 54, pintu: a, tokoh: tokohA },
      { x: 186, pintu: b, tokoh: tokohB },
    ].map(({ x, pintu, tokoh }) => (
      <g key={x}>
        <path
          d={`M${x - 30} 84V42a30 30 0 0 1 60 0v42z`}
          fill={pintu}
          fillOpacity=".25"
          stroke={pintu}
          strokeWidth="3"
        />
        <Tokoh x={x} y={82.5} warna={tokoh} skala={1.15} />
      </g>
    ))}
    <Panah d="M94 36q26-22 52 0m-2-12 2 12-12-1" />
    <Panah d="M146 62q-26 22-52 0m2 12-2-12 12 1" />
  </Kanvas>
);

/** Second, first and third place: distance from the podium's middle, and height. */
const ANAK_PODIUM = [
  { dx: -30, tinggi: 24, no: 2 },
  { dx: 0, tinggi: 36, no: 1 },
  { dx: 30, tinggi: 16, no: 3 },
];

/**
 * The origin is the podium's foot, so heights are negative. The winner stands at -37 and reaches
 * about -65, just under the crown at -66; the crown is fixed over the middle, where first place
 * has to stay.
 */
const Podium = ({ x, warna }: { x: number; warna: string }) => (
  <g transform={`translate(${x} 88)`}>
    {ANAK_PODIUM.map(({ dx, tinggi, no }) => (
      <g key={no}>
        <Tokoh x={dx} y={-tinggi - 1} warna={`color-mix(in srgb, ${warna} 65%, #fff)`} skala={0.68} />
        <rect x={dx - 14} y={-tinggi} width="28" height={tinggi} rx="3" fill={warna} />
        <text x={dx} y={4 - tinggi / 2} fill="#fff">
          {no}
        </text>
      </g>
    ))}
    <path d="M-8-66-10-77-4-72 0-80 4-72 10-77 8-66z" fill={KUNING} />
  </g>
);

/**
 * A podium reaches 44 to either side of its middle, so these end at 104 and begin at 136, clear of
 * the line at 120.
 */
export const GambarPodiumTim = ({ a = JINGGA, b = HIJAU }: WarnaGambarTim) => (
  <Kanvas>
    <Podium x={60} warna={a} />
    <path d="M120 10v78" stroke="currentColor" strokeWidth="2" strokeDasharray="3 6" />
    <Podium x={180} warna={b} />
  </Kanvas>
);

/**
 * The solid bar in round two is 46 of the outlined 92 wide: half of the first round's bar is
 * carried over.
 */
export const GambarSisaTerbawa = ({ a = JINGGA }: WarnaGambarTim) => (
  <Kanvas>
    <rect x="16" y="46" width="92" height="20" rx="7" fill={a} />
    <rect x="132" y="46" width="46" height="20" rx="7" fill={a} />
    <rect x="132" y="46" width="92" height="20" rx="7" fill="none" stroke={a} strokeWidth="2" strokeDasharray="4 5" />
    <path d="M120 38v46" stroke={KUNING} strokeWidth="2" />
    <Panah d="M84 36q36-36 70 0m-1-12 1 12-12-1" />
    <text x="62" y="83" fill="currentColor">
      ronde 1
    </text>
    <text x="178" y="83" fill="currentColor">
      ronde 2
    </text>
  </Kanvas>
);

/**
 * The bars share a foot at 82: the first runs from 65 with height 17, the fifth from 13 with
 * height 69. Opacity rises along with them, from 0.52 to 1.
 */
export const GambarKekuatanKoin = ({ a = JINGGA }: WarnaGambarTim) => (
  <Kanvas>
    <circle cx="46" cy="48" r="26" fill={KUNING} stroke="#c98a00" strokeWidth="3" />
    <circle cx="46" cy="48" r="19" fill="none" stroke="#e5a912" strokeWidth="2" />
    <text x="46" y="57" fill="#7a4d00" style={{ fontSize: 25 }}>
      1
    </text>
    <path d="m86 41 14 14m0-14-14 14" stroke="currentColor" strokeWidth="4" />
    {[1, 2, 3, 4, 5].map((n) => (
      <rect
        key={n}
        x={95 + n * 22}
        y={78 - n * 13}
        width="17"
        height={4 + n * 13}
        rx="4"
        fill={a}
        opacity={0.4 + n * 0.12}
      />
    ))}
  </Kanvas>
);
