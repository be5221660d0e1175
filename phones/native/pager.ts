import { addCommands, send } from './components';
import { type NativeView, pages } from './layout';

function setPage(pager: NativeView, position: unknown) {
  pages.set(pager, position as number);
  queueMicrotask(() => {
    send(pager, 'onPageScroll', { position, offset: 0 });
    send(pager, 'onPageSelected', { position });
  });
}

addCommands({ setPage, setPageWithoutAnimation: setPage });
