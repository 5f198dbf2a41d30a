import type { Material, RenderItem, WebGLRenderer } from 'three';
import { keRekam } from '../../shared/bersih/saring';

/**
 * Draws solid things shader by shader. Left alone, the renderer goes material by material, and with a dozen scenes at
 * once it changes the shader, and sends camera and lights again, at nearly every one.
 */
export function urutkanPerShader(renderer: WebGLRenderer): void {
  const shader = (bahan: Material) => Number(keRekam(keRekam(renderer.properties.get(bahan)).currentProgram).id ?? 0);
  renderer.setOpaqueSort(
    (a: RenderItem, b: RenderItem) =>
      a.groupOrder - b.groupOrder ||
      a.renderOrder - b.renderOrder ||
      (a.material === b.material
        ? a.z - b.z
        : shader(a.material) - shader(b.material) || a.material.id - b.material.id),
  );
}
