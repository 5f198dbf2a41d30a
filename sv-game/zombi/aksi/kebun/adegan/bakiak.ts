/*
 * Animates the shove as a function of scene time, so a frame depends little on the one before.
 * Each update first moves the group to the zombie, then places the row in that moving frame, then
 * steps the clogs and the figures on them. Because of that frame, row coordinates are offsets from
 * the zombie, and negative z lies ahead of it. Only the last step count and the shove flag carry
 * over between frames, and both are cleared at the start.
 */
import { Group } from 'three';
import { campur } from '../../../../shared/kurva';
import { buatInstans, DUA_SISI, pasangPoros, tempelInstans, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { KURVA_ZOMBI, kemajuan } from '../../kurva';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, menjelang, muncul, takNol, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanKusam, bahanPropInstans } from '../model/bahan';
import { pasangProp } from '../model/pahat';
import { geometriBakiak } from '../model/perabot';
import { geometriCaping, geometriOranganBadan, TINGGI_CAPING } from '../model/sawah';

const { halus, keluar, bukit } = KURVA_ZOMBI;
const { debu, kebunTerang } = WARNA_PARTIKEL_ZOMBI;

/** Along the clogs; the last one steps on with the first join. */
const TEMPAT_PEJALAN = [-0.8, 0, 0.8, -1.25] as const;

/** They march up, shove, and stay. */
function zBarisan(t: number) {
  // The row closes in from 4.8 m ahead to 1.55 m in the first 0.8 s, and the shove fills the next
  // 0.4 s.
  if (t < 0.8) return campur(-4.8, -1.55, keluar(t / 0.8));
  return t < 1.2 ? -1.55 + 0.32 * bukit(kemajuan(t, 0.8, 1.2)) : -1.45;
}

/** A row of scarecrows on one pair of long clogs marches up to the zombie, shoves it and walks off. */
export function buatBakiak(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur } = alat;
  const grup = new Group();
  const barisan = pasangPoros(grup);
  const bakiak = DUA_SISI.map((sisi) => ({
    sisi,
    mesh: pasangProp(barisan, geometriBakiak(), bahanKusam()).translateX(0.14 * sisi),
  }));
  const badan = buatInstans(barisan, geometriOranganBadan(), bahanPropInstans(), TEMPAT_PEJALAN.length, true);
  const caping = buatInstans(barisan, geometriCaping(), bahanPropInstans(), TEMPAT_PEJALAN.length, true);
  let langkahTerakhir = 0;
  let sudahDorong = false;

  function taruhBarisan(j: KeadaanAktorKebun) {
    const pergi = menjelang(j, 0.5, 0);
    // The exit point is fixed to the camera, 2 m to its right. S.x is subtracted because the group
    // already carries it.
    const x = campur(0.95, alat.kamX() - S.x + 2, halus(pergi));
    barisan.position.set(x, 0, campur(zBarisan(j.t), -2.6, halus(pergi)));
    barisan.rotation.y = Math.PI + 0.5 * pergi;
    barisan.scale.setScalar(takNol(muncul(j.t, 0, 0.3) * tutup(j, 0.45)));
  }

  function melangkah(jam: number, banyak: number) {
    // One full swing lasts 2/3 s and the sign picks the clog. At jam 1/6 the swing is 1, so side
    // -1 rises 0.1 while side 1 stays down.
    const ayun = Math.sin(3 * Math.PI * jam);
    for (const { sisi, mesh } of bakiak) {
      const angkat = Math.max(0, -sisi * ayun);
      mesh.position.y = 0.1 * angkat;
      mesh.rotation.x = 0.12 * angkat;
    }
    for (let i = 0; i < banyak; i++) {
      badan.taruh(i, 0, 0.07 + 0.11 * Math.abs(ayun), TEMPAT_PEJALAN[i], 0, 0, 0.08 * ayun, 1.05);
      caping.taruh(i, 0, TINGGI_CAPING, 0);
      tempelInstans(caping, i, badan, i);
    }
    badan.selesai(banyak);
    caping.selesai(banyak);
    const langkah = Math.floor(3 * jam);
    const { x, z } = barisan.position;
    // Floor(3 * jam) changes just as the swing crosses zero, so dust puffs when the clogs trade
    // places, once per change and not once per frame.
    if (langkah !== langkahTerakhir) sembur.debu(S.x + x, 0.05, z - S.pos, 2, 0, debu, 0.45);
    langkahTerakhir = langkah;
  }

  return buatAktorKebun(alat, 'bakiakKebun', grup, {
    mulai() {
      langkahTerakhir = 0;
      sudahDorong = false;
    },
    update(_, j, jam) {
      taruhDiJalur(grup, S);
      taruhBarisan(j);
      melangkah(jam, j.g > 0 ? 4 : 3);
      // 1 s is the middle of the shove. The flag keeps the sparkle to a single burst, however many
      // frames follow.
      if (j.t < 1 || sudahDorong) return;
      sudahDorong = true;
      sembur.kilau(S.x + 0.4, 1, -S.pos - 0.55, 8, kebunTerang, 2.4, 0.13);
    },
    buang() {
      badan.buang();
      caping.buang();
    },
  });
}
