#pragma once
#include "menu/header/HeaderPanelSubMenus.h"
#include "ui/tweens/DynamicColorTween.h"

class ClickListener;
class HeaderPanelMainMenu;

// The big and the small header on a shared bar, one visible at a time.
class HeaderPanel final : public BasePanel {
 public:
  Part<HeaderPanelMainMenu> big{this, "big"};
  Part<HeaderPanelSubMenus> small{this, "small"};

  HeaderMode Mode() const { return mode; }
  void SetMode(HeaderMode to);
  HeaderPanelBase* ActivePanel() const;
  Routine RemoveVisuals(NavHandlePtr incoming, bool isLeftOnly);
  Routine UpdateVisuals(NavHandlePtr handle, bool isLeftOnly);
  Ref<ClickListener> CreateClickListener();
  void Listen(GameObject* button);  // for buttons added later

 private:
  void Created() override;
  void SetSwooshColor(const Color& color);

  Part<GameObject> sharedContents{this, "sharedContents"};
  Part<DynamicColorTween> swooshColor{this, "swooshColor"};
  HeaderMode mode = HeaderMode::Hide;
  Ref<ClickListener> clicks;
};

Ref<HeaderPanel> CreateHeaderPanel();
