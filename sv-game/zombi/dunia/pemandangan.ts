import { type BufferGeometry, CylinderGeometry, DoubleSide, type Material, type Object3D, type Vector3 } from 'three';
import { bahanStandar } from '../../runtime/tiga-d/kit';
import { buatInstans, DUA_SISI } from '../kit';
import { geometriKelapa, geometriRumahKecil, geometriRumpunPadi } from './bentuk';
import { type Barisan, buatSegmen, JARAK_PAGAR, type Segmen } from './segmen';
import { diulang, teksturGenteng } from './tekstur';
import { SEGMEN_PEMANDANGAN } from './tetapan';

interface OpsiLapis {
  isi: keyof Segmen;
  geometri: BufferGeometry;
  bahan: Material;
  kapasitas: number;
  /** It takes the colours of its row. */
  berwarna?: boolean;
  bayangan: 'jatuh' | 'terima' | 'keduanya';
}

/** How many of the first n rising values are at most the limit. */
function banyakSampai(meter: Float32Array, n: number, batas: number): number {
  let bawah = 0;
  let atas = n;
  while (bawah < atas) {
    const tengah = (bawah + atas) >> 1;
    if (meter[tengah] <= batas) bawah = tengah + 1;
    else atas = tengah;
  }
  return bawah;
}

/** One prop of the roadside. Its copies stand in the order of the road, so the far limit is only a count. */
function buatLapis(akar: Object3D, nama: string, opsi: OpsiLapis) {
  const { kapasitas, bayangan } = opsi;
  const { mesh } = buatInstans(akar, opsi.geometri, opsi.bahan, kapasitas, bayangan !== 'terima');
  mesh.name = nama;
  mesh.receiveShadow = bayangan !== 'jatuh';
  const cat = opsi.berwarna ? mesh.instanceColor : null;
  const meter = new Float32Array(kapasitas);
  let terisi = 0;

  function tambah(barisan: Barisan) {
    const n = Math.min(barisan.meter.length, kapasitas - terisi);
    meter.set(barisan.meter.subarray(0, n), terisi);
    mesh.instanceMatrix.array.set(barisan.matriks.subarray(0, 16 * n), 16 * terisi);
    cat?.array.set(barisan.warna.subarray(0, 3 * n), 3 * terisi);
    terisi += n;
  }

  return {
    isi(jendela: readonly Segmen[]) {
      terisi = 0;
      for (const segmen of jendela) tambah(segmen[opsi.isi]);
      mesh.instanceMatrix.needsUpdate = true;
      if (cat) cat.needsUpdate = true;
    },
    potong(batas: number) {
      mesh.count = banyakSampai(meter, terisi, batas);
    },
    /** Sinks the copies that stand between a camera beside the road and the road. */
    sibakkan(mata: Vector3) {
      const { array } = mesh.instanceMatrix;
      for (let i = 0; i < 16 * mesh.count; i += 16) {
        const x = array[i + 12] * Math.sign(mata.x);
        const menghalangi = x > 0 && x < Math.abs(mata.x) && Math.abs(array[i + 14] - mata.z) < JARAK_SIBAK;
        const y = menghalangi ? -DALAM_SIBAK : 0;
        if (array[i + 13] === y) continue;
        array[i + 13] = y;
        mesh.instanceMatrix.needsUpdate = true;
      }
    },
  };
}

const polos = (warna: string) => bahanStandar(warna, { roughness: 0.8 });

function daftarLapis(rumput: number): Record<string, OpsiLapis> {
  const { batang, daun } = geometriKelapa();
  const { badan, atap, muka } = geometriRumahKecil();
  const kelapa = { isi: 'kelapa', kapasitas: 40, bayangan: 'jatuh' } as const;
  const rumah = { isi: 'rumah', kapasitas: 24, bayangan: 'keduanya' } as const;
  const genteng = bahanStandar('#ffffff', { map: diulang(teksturGenteng(), 3, 2), roughness: 0.8 });
  // Fronds are seen from below, where the sun shines through them.
  const pelepah = bahanStandar('#5fb33a', { emissive: '#2c6a16', side: DoubleSide, roughness: 0.8 });
  return {
    padi: {
      isi: 'padi',
      geometri: geometriRumpunPadi(),
      bahan: bahanStandar('#ffffff', { vertexColors: true, side: DoubleSide, roughness: 0.9 }),
      kapasitas: Math.round(11_000 * rumput),
      berwarna: true,
      bayangan: 'terima',
    },
    batang: { ...kelapa, geometri: batang, bahan: polos('#8a6a48') },
    daun: { ...kelapa, geometri: daun, bahan: pelepah },
    badan: { ...rumah, geometri: badan, bahan: polos('#ffffff'), berwarna: true },
    atap: { ...rumah, geometri: atap, bahan: genteng },
    muka: { ...rumah, geometri: muka, bahan: polos('#5a3a22') },
    tiang: {
      isi: 'tiang',
      geometri: new CylinderGeometry(0.05, 0.055, 0.9, 6),
      bahan: polos('#c9a35c'),
      kapasitas: 420,
      bayangan: 'jatuh',
    },
  };
}

/** Metres along the road in which palms make way for a scene's camera, and how far they sink: more than their height. */
const JARAK_SIBAK = 10;
const DALAM_SIBAK = 20;
const TINGGI_PALANG = [0.38, 0.72];

/** The roadside, drawn only for a window round the zombie. */
export function buatPemandangan(akar: Object3D, rumput: number) {
  const daftar = Object.entries(daftarLapis(rumput));
  const lapis = daftar.map(([nama, opsi]) => buatLapis(akar, nama, opsi));
  const kelapa = lapis.filter((_, i) => daftar[i][1].isi === 'kelapa');
  const batang = new CylinderGeometry(0.03, 0.03, 1, 5).rotateX(Math.PI / 2);
  const palang = buatInstans(akar, batang, polos('#b8924e'), 60, true);
  const jadi = new Map<number, Segmen>();
  let pertama = Number.NaN;
  let terakhir = Number.NaN;

  function isiPemandangan() {
    const jendela: Segmen[] = [];
    for (let k = pertama; k <= terakhir; k++) {
      const segmen = jadi.get(k) ?? buatSegmen(k, rumput);
      jadi.set(k, segmen);
      jendela.push(segmen);
    }
    for (const satu of lapis) satu.isi(jendela);
  }

  /** The fence's rails are a segment long; the last ones end at the limit. */
  function pasangPalang(batas: number) {
    let n = 0;
    for (let awal = pertama * SEGMEN_PEMANDANGAN; awal < batas; awal += SEGMEN_PEMANDANGAN) {
      const panjang = Math.min(SEGMEN_PEMANDANGAN, batas - awal);
      for (const sisi of DUA_SISI) {
        for (const y of TINGGI_PALANG)
          palang.taruh(n++, sisi * JARAK_PAGAR, y, -awal - panjang / 2, 0, 0, 0, 1, 1, panjang);
      }
    }
    palang.selesai(n);
  }

  function geser(pos: number, jauh: number) {
    const batas = jauh - 4;
    const dari = Math.max(-2, Math.floor((pos - 40) / SEGMEN_PEMANDANGAN));
    const sampai = Math.floor(batas / SEGMEN_PEMANDANGAN);
    if (dari !== pertama || sampai !== terakhir) {
      pertama = dari;
      terakhir = sampai;
      isiPemandangan();
    }
    for (const satu of lapis) satu.potong(batas);
    pasangPalang(batas);
  }

  return {
    /** Moves the window. */
    geser,
    /** Clears the view of a camera at this place. */
    sibakkan(mata: Vector3) {
      for (const satu of kelapa) satu.sibakkan(mata);
    },
  };
}
