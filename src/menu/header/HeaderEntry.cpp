/*
 * Ties a screen's handle to the life of the screen's game object: a component added there keeps
 * the handle and gives it to Remove() when it is destroyed. The longer Show() and ShowNone() only
 * prepare the handle and then end in the two-argument Show().
 */
#include "menu/header/HeaderEntry.h"

NavHandlePtr HeaderEntry::Show(const BaseCommand* screen, const NavHandlePtr& handle) {
  screen->gameObject->Add<HeaderEntry>()->handle = handle;
  return HeaderCommand::Create(nullptr)->CreateHandle(handle);
}
NavHandlePtr HeaderEntry::Show(BaseCommand* screen, const NavHandlePtr& handle, const std::string& titleKey,
                               const Color& color) {
  handle->Init(titleKey, HeaderMode::Sub, color);
  handle->onBackButton.Add(screen, &BaseCommand::Exit);
  return Show(screen, handle);
}
NavHandlePtr HeaderEntry::ShowNone(const BaseCommand* screen) {
  const auto handle = HeaderCommand::TemplateNone();
  handle->mode = HeaderMode::Hide;
  return Show(screen, handle);
}
void HeaderEntry::Remove(const NavHandlePtr& handle) {
  // Asks for the existing header instead of creating one, so a late removal can't build a new
  // header.
  if (HeaderCommand* header = HeaderCommand::Instance()) header->DestroyHandle(handle);
}
