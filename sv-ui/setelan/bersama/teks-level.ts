import { AMBANG_LEVEL } from '../../../sv-game/shared/hud/level';
import { formatAngka } from '../../inti/dasar/angka';

/** The coins from which a viewer has each level: "Lv2 1 koin · Lv3 5 · … · Lv10 3.000 koin" */
export const teksAmbangLevel = (): string =>
  AMBANG_LEVEL.map((koin, i) => {
    const ujung = i === 0 || i === AMBANG_LEVEL.length - 1;
    return `Lv${i + 2} ${formatAngka(koin)}${ujung ? ' koin' : ''}`;
  }).join(' · ');
