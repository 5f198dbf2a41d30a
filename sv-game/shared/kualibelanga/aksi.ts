import { katalogLomba } from '../lomba/aksi';
import { RENTANG_LOMBA } from '../lomba/tetapan';
import type { Tim } from '../tim';

// What the control app needs of the sack race from its first screen on; cleaners and defaults load with the settings.

export const GAME_ID = 'kualibelanga';
export const NAMA = 'Kuali vs Belanga';
export const SUBJUDUL = 'Balap Karung Pasar Malam';
export const GOLONGAN_LABEL: Readonly<Record<Tim, string>> = { maju: 'KUALI', mundur: 'BELANGA' };

export const AKSI = katalogLomba({
  maju1: [
    'Kerupuk Pegas',
    'Kerupuk',
    '🍘',
    null,
    'Kerupuk pegas menempel di dasar karung: Si Kuali meloncat lebih tinggi dan maju.',
  ],
  maju2: ['Bakiak Roda', 'Bakiak', '👡', '🛼', 'Bakiak beroda mengunci di dasar karung: Si Kuali meluncur ke depan.'],
  maju3: [
    'Kipas Sate',
    'Kipas',
    '🍢',
    '💨',
    'Kipas anyaman raksasa mengipas dari punggung: asap sate mendorong Si Kuali maju.',
  ],
  maju4: [
    'Tampah Terbang',
    'Tampah',
    '🧺',
    '💨',
    'Tampah bambu menyelip di bawah karung: Si Kuali berselancar terbang ke depan.',
  ],
  maju5: [
    'Komodo Kilat',
    'Komodo',
    '🦎',
    '⚡',
    'Komodo ramah menyendok karung ke punggungnya lalu berlari kencang. KILAT!',
  ],
  mundur1: [
    'Minyak Jelantah',
    'Minyak',
    '💧',
    null,
    'Tetes minyak jelantah menggenang di bawah karung: Si Kuali tergelincir mundur.',
  ],
  mundur2: [
    'Cabai Rawit',
    'Cabai',
    '🌶️',
    null,
    'Cabai rawit melesat ke mulut: Si Kuali kepedasan dan meloncat mundur. HAH!',
  ],
  mundur3: [
    'Soang Galak',
    'Soang',
    '🦢',
    null,
    'Soang galak menghadang di depan karung dan mematuk: Si Kuali tersentak mundur.',
  ],
  mundur4: [
    'Gerobak Bakso Mundur',
    'Gerobak',
    '🍜',
    '↩',
    'Gerobak bakso meluncur mundur dan menyendok Si Kuali ke papannya.',
  ],
  mundur5: [
    'Oseng Raksasa',
    'Oseng',
    '🍳',
    '🔥',
    'Belanga raksasa menyendok Si Kuali dengan sutil lalu melemparnya mundur. OSENG!',
  ],
  likeMaju: ['Like', 'Like', '🧡', null, 'Like pemain Tim KUALI.'],
  likeMundur: ['Like', 'Like', '💙', null, 'Like pemain Tim BELANGA.'],
});

/** Metres a second that the host's hops gain at full strength, without a chain. */
export const LAJU_LONCAT = 0.1;
/** What each hop of a chain adds, up to so many. */
export const LAJU_RANTAI = { tiap: 0.02, maks: 10 } as const;

/** Lowest and highest value of each number of the rules. */
export const RENTANG = { ...RENTANG_LOMBA, pawaiKoin: [0, 100_000] } as const;
