import { expect, test } from 'vitest';
import { AUDIO_ASET } from '../../shared/tangga/audio';
import { jalankan } from '../inti/bantu-uji';
import { buatIntiMelayang } from '../inti/melayang';
import { AKSI_BARU } from '../lajur';
import type { OpsiSfx } from '../suara/tipe';
import { gabungAsetMelayang } from './aset';
import { buatSuaraMelayang } from './suara';

function dengarkan(sinematik: string) {
  const inti = buatIntiMelayang({ aturan: { sinematik, puncak: 100_000 } });
  const bunyi: [cue: string, opsi?: OpsiSfx][] = [];
  const sfx = (cue: string, opsi?: OpsiSfx) => {
    bunyi.push([cue, opsi]);
    return null;
  };
  buatSuaraMelayang({ sfx }, inti);
  return { inti, bunyi };
}

test('each new action has a recorded cue of its own', () => {
  gabungAsetMelayang();
  const cue = AKSI_BARU.map((km) => {
    const { inti, bunyi } = dengarkan('mati');
    inti.terimaGift({ km });
    jalankan(inti, 2);
    return bunyi[0][0];
  });
  expect(new Set(cue.filter((satu) => satu in AUDIO_ASET)).size).toBe(12);
});

test('a top action sounds as it arrives in its cutscene, and with the fanfare when it begins to dominate', () => {
  const { inti, bunyi } = dengarkan('penuh');
  inti.terimaGift({ km: 'keretaAwan' });
  jalankan(inti, 9);
  expect(bunyi).toMatchObject([
    ['tgKereta', { tunda: 0.6, prio: true }],
    ['tgKereta', { redam: -8, tahan: 2 }],
    ['tgKuasai', { tunda: 0.35, jeda: 1 }],
  ]);
});

test.each([6, -2])('the hop from step %d taps the fourth note', (tangga) => {
  const { inti, bunyi } = dengarkan('mati');
  inti.setTembok(1, 0);
  expect(inti.ke(tangga)).toBe(tangga);
  inti.lompat();
  jalankan(inti, 1);
  expect(bunyi.map(([cue]) => cue)).toEqual(['tgTokBatu4']);
});
