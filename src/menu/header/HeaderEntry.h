#pragma once
#include "menu/header/HeaderCommand.h"
#include "ui/look/ColorLogic.h"

// A screen's entry in the header. Covers the entries of earlier screens until the screen's command is destroyed.
//   HeaderEntry::Show(this, HeaderCommand::TemplateCurrencyAndPasses(), "Friends.Header");
class HeaderEntry final : public Component {
 public:
  static NavHandlePtr Show(const BaseCommand* screen, const NavHandlePtr& handle);
  // The usual entry: a title, and a back arrow that ends the screen.
  static NavHandlePtr Show(BaseCommand* screen, const NavHandlePtr& handle, const std::string& titleKey,
                           const Color& color = ColorLogic::DefaultHeader);
  static NavHandlePtr ShowNone(const BaseCommand* screen);  // the screen has no header
  static void Remove(const NavHandlePtr& handle);           // before the screen ends; ignores null and removed handles

 private:
  void Destroyed() override { Remove(handle); }

  NavHandlePtr handle;
};
