/*
 * Declares the header of the menus as one HeaderPanel that owns a big and a small header and keeps
 * a mode. Both headers share a base with the currency, pass and timer cells and the two
 * animations, so a caller can treat either one alike through ActivePanel. The mode changes through
 * SetMode, while RemoveVisuals and UpdateVisuals are routines that a caller awaits. Their
 * isLeftOnly switch is the same one that the base's animations take.
 */
#pragma once
#include <optional>

#include "engine/data/DateTime.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/PlayTween.h"
#include "engine/ui/ProgressBar.h"
#include "menu/NavHandle.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

// Declared only, which is enough for a Ref and a const reference; a source file that uses their
// members must include the full types.
class ClickListener;
struct Player;

// What both headers show of the player.
class HeaderPanelBase : public BasePanel {
 public:
  virtual void OnPlayerUpdate(const Player& player);
  // Both headers override this one, but the small header inherits OnPlayerUpdate unchanged.
  virtual void Fill(const NavHandle& handle, PlayerDataFlags shown);
  void ShowPassTimer(const std::optional<DateTime>& newPassTime);

  Routine InAnimation(bool isLeftOnly);
  Routine OutAnimation(bool isLeftOnly);

 protected:
  // Each way out is the negative of its way in: 10 and -10, 30 and -30.
  static constexpr int fullIn = 10, fullOut = -10, leftIn = 30, leftOut = -30;

  // The string, not the member's name, ties a part to its object, so a member can be renamed
  // freely but its string can't.
  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> softCurrencyCell{this, "softCurrencyCell"};
  Part<GameObject> hardCurrencyCell{this, "hardCurrencyCell"};
  Part<GameObject> timerAndPassesCell{this, "timerAndPassesCell"};
  Part<Label> coins{this, "coins"};
  Part<Label> credits{this, "credits"};
  Part<Label> passes{this, "passes"};  // the number, or the invitation to join a club
  Part<TimerLabel> ccRegenTimer{this, "ccRegenTimer"};
};

// The big one, of the home screen.
class HeaderPanelMainMenu final : public HeaderPanelBase {
 public:
  void OnPlayerUpdate(const Player& player) override;
  void Fill(const NavHandle& handle, PlayerDataFlags shown) override;

 private:
  Part<GameObject> profileCell{this, "profileCell"};
  Part<GameObject> nameAndTierCell{this, "nameAndTierCell"};
  Part<GameObject> levelCell{this, "levelCell"};
  Part<GameObject> apparelButton{this, "apparelButton"};
  Part<GameObject> plusMembership{this, "plusMembership"};
  Part<GameObject> premierMembership{this, "premierMembership"};
  Part<Label> playerName{this, "playerName"};
  Part<Label> tier{this, "tier"};
  Part<Label> level{this, "level"};
  Part<ProgressBar> levelSlider{this, "levelSlider"};
};

// The small one: the way back and the title of a screen.
class HeaderPanelSubMenus final : public HeaderPanelBase {
 public:
  void Fill(const NavHandle& handle, PlayerDataFlags shown) override;
  void RemoveWidgets();  // they stay with their screens
  void EnableButtons(bool enable, bool excludeBackButton);

 private:
  void SetHeaderButton(const NavHandle& handle);
  void SetWidgets(const NavHandle& handle);

  Part<Button> backButton{this, "backButton"};
  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> subHeaderLabel{this, "subHeaderLabel"};
  Part<GameObject> buttonCell{this, "buttonCell"};  // of one more button, which the screen chooses
  Parts<GameObject> targets{this, "target"};        // slots, by their names
  std::string headerButtonPrefab;
};

class HeaderPanel final : public BasePanel {
 public:
  Part<HeaderPanelMainMenu> big{this, "big"};
  Part<HeaderPanelSubMenus> small{this, "small"};

  HeaderMode Mode() const { return mode; }
  void SetMode(HeaderMode to);
  HeaderPanelBase* ActivePanel() const;
  // The handle comes by value because a coroutine keeps its parameters in its own frame; a
  // reference could dangle while the routine waits.
  Routine RemoveVisuals(NavHandlePtr incoming, bool isLeftOnly);
  Routine UpdateVisuals(NavHandlePtr handle, bool isLeftOnly);
  Ref<ClickListener> CreateClickListener();
  void Listen(GameObject* button);

 private:
  void Created() override;
  void SetSwooshColor(const Color& color);

  Part<GameObject> sharedContents{this, "sharedContents"};
  Part<Widget> swoosh{this, "swoosh"};
  HeaderMode mode = HeaderMode::Hide;
  Ref<ClickListener> clicks;
};

Ref<HeaderPanel> CreateHeaderPanel();
