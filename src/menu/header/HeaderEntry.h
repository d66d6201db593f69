#pragma once
#include "menu/header/HeaderCommand.h"
#include "ui/look/ColorLogic.h"

// What a screen shows in the header: on top of the entries of other screens until its command has gone.
//   HeaderEntry::Show(this, HeaderCommand::TemplateCurrencyAndPasses(), "Friends.Header");
class HeaderEntry final : public Component {
 public:
  static NavHandlePtr Show(const BaseCommand* screen, const NavHandlePtr& handle);
  // The usual one: a title, and an arrow that ends the screen.
  static NavHandlePtr Show(BaseCommand* screen, const NavHandlePtr& handle, const std::string& titleKey,
                           const Color& color = ColorLogic::DefaultHeader);
  static NavHandlePtr ShowNone(const BaseCommand* screen);  // the screen has no header
  static void Remove(const NavHandlePtr& handle);  // before the screen goes; none, or one that has gone, does no harm

 private:
  void Destroyed() override { Remove(handle); }

  NavHandlePtr handle;
};
