/*
 * Checks that the team and free-push sentences name a way to join or push as open only while the
 * join block has it on.
 */
import { expect, it } from 'vitest';
import { setelanBawaan } from '../../../sv-game/shared/pacu3';
import { penjelasanPacu3 } from '../pacu3/penonton';
import { butirGratis, butirPindahTim } from './kartu-tim';

it('explains no free way as if it were on while it is off', () => {
  const dokumen = setelanBawaan();
  // A function, so that the second loop reads the changed join block; it pairs the shared
  // sentences with the first two of `penjelasanPacu3`.
  const jelas = () => [
    [butirPindahTim(dokumen.join, 'tim'), butirGratis(dokumen, '1 m', 'ADU KUAT')],
    penjelasanPacu3(dokumen).slice(0, 2),
  ];
  for (const [pindah, gratis] of jelas()) expect([pindah[1], gratis[1]].join()).toMatch(/^Komentar persis(?!.*mati)/);
  dokumen.join = { ...dokumen.join, like: false, komentar: false, follow: { on: false, tingkat: 0 } };
  for (const [pindah, gratis] of jelas()) {
    expect(pindah[1]).toMatch(/^Gift (kolom|papan) tim lawan/);
    expect(gratis[1]).toMatch(/ Like sedang mati: nyalakan di Aksi game. Follow sedang mati: nyalakan di Aksi game.$/);
  }
});
