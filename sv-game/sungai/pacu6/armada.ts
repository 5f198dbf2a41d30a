/*
 * Bakes one seated rower with two stroke clips into an instanced crowd, clones the boat model once
 * per lane, and gives each boat its own skinned dancer. Seats come from named nodes of the model,
 * kept as matrices in the boat's frame. The returned function runs once per frame: it places each
 * boat from the race state, then derives its rowers' matrices, which are not children of the boat.
 */
import { DoubleSide, Matrix4, type MeshStandardMaterial, type Object3D, type Scene, Vector3 } from 'three';
import { bahanStandar } from '../../runtime/tiga-d/kit';
import { daftarMesh, pasangGrup } from '../bersama/dunia/alat';
import { buatTeksturLambungPacu } from '../bersama/tekstur-lambung';
import { PANJANG_PERAHU_PACU } from '../pacu/tetapan';
import { type KeadaanLombaPacu6, LAJUR_PACU6, WARNA_PERAHU_PACU6 } from './balap';
import { buatDayung, buatKlipDayung } from './karakter/dayung';
import { buatKarakter } from './karakter/karakter';
import { buatKerumunanVat } from './karakter/kerumunan';
import { panggangVat } from './karakter/panggang';
import { gantiKlip, type SetKarakter } from './karakter/set';

const KURSI = 22;
const CELANA = '#1b1f2a';
/** For even and for odd seats. */
const KLIP = ['dayungKanan', 'dayungKiri'];
/** Height of the pelvis in the seated clip. */
const PINGGUL = 0.539;

/** The six boats with their rowers and dancers. Returns what poses them. */
export function buatArmada(scene: Scene, set: SetKarakter, model: Object3D) {
  const contoh = buatKarakter(set, { jenis: 'pendayung', ikat: '#ffffff' });
  contoh.obj.add(buatDayung('#f2f2f2'));
  // The paddle must already hang on the sample here, and both clips must be in the set before the
  // bake asks for them by name.
  for (const sisi of [1, -1] as const) gantiKlip(set, buatKlipDayung(set, contoh, sisi));
  const pendayung = buatKerumunanVat(panggangVat(contoh, KLIP), LAJUR_PACU6.length * KURSI);
  scene.add(pendayung.mesh);

  const { scale } = contoh.obj;
  const letak = (nama: string) => model.getObjectByName(nama)!.getWorldPosition(new Vector3());
  // Lowers the character's origin so that its scaled pelvis lands 6 cm above the seat node: at
  // scale 1 the origin is 0.479 below it.
  const kursi = Array.from({ length: KURSI }, (_, i) => {
    const { x, y, z } = letak(`duduk${i}`);
    return new Matrix4()
      .makeRotationY(Math.PI)
      .scale(scale)
      .setPosition(x, y - PINGGUL * scale.y + 0.06, z);
  });

  const perahu = WARNA_PERAHU_PACU6.map(({ dasar, motif, aksen, baju, ikat }, k) => {
    const g = pasangGrup(scene).add(model.clone());
    for (const mesh of daftarMesh<MeshStandardMaterial>(g)) {
      const { name } = mesh.material;
      mesh.castShadow = mesh.receiveShadow = true;
      if (name === 'lambung')
        mesh.material = bahanStandar('#fff', { map: buatTeksturLambungPacu(dasar, motif, aksen), side: DoubleSide });
      if (name !== 'bibir') continue;
      // Clones of the model share materials, so without a copy the last boat's accent would colour
      // every rim.
      mesh.material = mesh.material.clone();
      mesh.material.color.set(aksen);
    }
    // Boat k owns the instances from 22k to 22k + 21; seat 3 of boat 2 is 47.
    for (let i = 0; i < KURSI; i++) pendayung.dandani(KURSI * k + i, baju, CELANA, ikat);
    const penari = buatKarakter(set, { jenis: 'penari', baju, celana: CELANA, ikat: baju });
    g.add(penari.obj.rotateY(Math.PI));
    penari.obj.position.copy(letak('penari'));
    penari.main('tari', { mulai: 0.31 * k });
    return { g, penari };
  });

  const m = new Matrix4();
  let kayuhan = 0;

  return (dt: number, { fase, waktu, pos }: KeadaanLombaPacu6) => {
    // Summed up, so that the paddles do not jump when the tempo changes.
    kayuhan += 1.4 * (fase === 'main' ? 1 : 0.25) * dt;
    for (let k = 0; k < perahu.length; k++) {
      const { g, penari } = perahu[k];
      // Half a length back from the bow: at pos 100 the boat's origin is at z = -85.
      g.position.set(LAJUR_PACU6[k], 0.05 + 0.03 * Math.sin(1.3 * waktu + k), PANJANG_PERAHU_PACU / 2 - pos[k]);
      g.rotation.z = 0.012 * Math.sin(0.9 * waktu + 2 * k);
      // The seats are multiplied by this matrix right below, before the renderer would refresh it.
      g.updateMatrix();
      penari.update(dt);
      // Odd seats take the left clip half a cycle later, and each boat is shifted by 0.17: seat 1
      // of boat 1 reads kayuhan + 0.67.
      for (let i = 0; i < KURSI; i++)
        pendayung.atur(
          KURSI * k + i,
          m.multiplyMatrices(g.matrix, kursi[i]),
          KLIP[i % 2],
          kayuhan + 0.5 * (i % 2) + 0.17 * k,
        );
    }
    pendayung.segarkan();
  };
}
