import { ImageManipulator, type ImageManipulatorContext, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';

interface Photo {
  uri: string;
  width: number;
  height: number;
}

/** Into the app's cache, of which the system keeps no backup. */
async function save(edit: ImageManipulatorContext): Promise<string> {
  const image = await edit.renderAsync();
  return (await image.saveAsync({ format: SaveFormat.JPEG, compress: 1 })).uri;
}

/** The address of a photo of the user's choice, no side longer than given; none when cancelled. */
export async function pickPhoto(longestSide: number): Promise<string | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images', quality: 1 });
  if (!assets?.length) {
    return undefined;
  }
  const [{ uri, width, height }] = assets;
  if (Math.max(width, height) <= longestSide) {
    return uri;
  }
  const size = width > height ? { width: longestSide } : { height: longestSide };
  return save(ImageManipulator.manipulate(uri).resize(size));
}

/** The address of the largest square at the photo's top left corner. */
export function cropToSquare({ uri, width, height }: Photo): Promise<string> {
  const side = Math.min(width, height);
  const square = { originX: 0, originY: 0, width: side, height: side };
  return save(ImageManipulator.manipulate(uri).crop(square));
}
