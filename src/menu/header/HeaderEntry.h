#pragma once
#include "menu/header/HeaderCommand.h"

// What a screen shows in the header: on top of the entries of other screens until its command has gone.
//   const auto handle = HeaderCommand::TemplateCurrencyAndPasses();
//   handle->Init("Friends.Header", HeaderMode::Sub);
//   handle->onBackButton.Add(this, [this] { Exit(); });
//   HeaderEntry::Show(this, handle);
class HeaderEntry final : public Component {
 public:
  static NavHandlePtr Show(const BaseCommand* screen, const NavHandlePtr& handle);
  static void Remove(const NavHandlePtr& handle);  // before the screen goes; none, or one that has gone, does no harm

 private:
  void Destroyed() override { Remove(handle); }

  NavHandlePtr handle;
};
