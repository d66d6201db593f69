#pragma once
#include "menu/header/HeaderPanelSubMenus.h"
#include "ui/tweens/DynamicColorTween.h"

class ClickListener;
class HeaderPanelMainMenu;

// The two headers, of which one shows at a time, on one bar.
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
  void Listen(GameObject* button);  // one that came later

 private:
  void Created() override;
  void SetSwooshColor(const Color& color);

  Part<GameObject> sharedContents{this, "sharedContents"};
  Part<DynamicColorTween> swooshColor{this, "swooshColor"};
  HeaderMode mode = HeaderMode::Hide;
  Ref<ClickListener> clicks;
};

Ref<HeaderPanel> CreateHeaderPanel();
