import type { Picture } from '../design';
import anika from '../media/anika.webp';
import books from '../media/books.webp';
import bowl from '../media/bowl.webp';
import camera from '../media/camera.webp';
import candles from '../media/candles.webp';
import city from '../media/city.webp';
import cricket from '../media/cricket.webp';
import growth from '../media/growth.webp';
import guitar from '../media/guitar.webp';
import hills from '../media/hills.webp';
import joren from '../media/joren.webp';
import laptop from '../media/laptop.webp';
import mic from '../media/mic.webp';
import night from '../media/night.webp';
import plant from '../media/plant.webp';
import sea from '../media/sea.webp';

export const pictures: Record<Picture, number> = {
  anika,
  books,
  bowl,
  camera,
  candles,
  city,
  cricket,
  growth,
  guitar,
  hills,
  joren,
  laptop,
  mic,
  night,
  plant,
  sea,
};
