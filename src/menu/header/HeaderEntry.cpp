#include "menu/header/HeaderEntry.h"

NavHandlePtr HeaderEntry::Show(const BaseCommand* screen, const NavHandlePtr& handle) {
  screen->gameObject->Add<HeaderEntry>()->handle = handle;
  return HeaderCommand::Create(nullptr)->CreateHandle(handle);
}
void HeaderEntry::Remove(const NavHandlePtr& handle) {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->DestroyHandle(handle);
}
