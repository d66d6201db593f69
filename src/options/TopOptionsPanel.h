#pragma once
#include "account/care/TopAccountEntry.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "options/selectors/OptionSelector.h"
#include "state/options/OptionsLogic.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The settings on a handset: a tab for each kind of option, the account, and help.
class TopOptionsPanel final : public BasePanel {
 public:
  // What a tile says that can't be changed now
  std::function<void()> displayPhigolfAvailabilityMessage, displayDisabledInGameMessage;

  void Init(OptionsLogic::OpenedIn openedIn);
  const Ref<ClickListener>& CreateClickListener();  // also hears the account page, while that is shown
  bool ShowTab(const GameObject* clicked);          // false: it is none

  // What the account page was pressed for; absent on the other tabs
  const Ref<TopAccountEntry>& Account() const { return account; }
  void SetAccountOptions();

 private:
  using Tab = std::pair<const Part<Toggle>*, void (TopOptionsPanel::*)()>;
  std::vector<Tab> Tabs() const;
  void SetHomeOptions();
  void SetGraphicOptions();
  void SetAudioOptions();
  void SetDeviceOptions();
  void SetFAQOptions();

  void Created() override;
  void Clear();
  template <class Tile>
  Tile* Add(void (*fill)(Tile&));
  void DisableInGame(OptionSelector* tile);  // for as long as the game isn't over
  template <class Page>
  Page* ShowPage(const char* templateName);  // in place of tiles

  Part<Toggle> homeButton{this, "homeButton"};
  Part<Toggle> graphicButton{this, "graphicButton"};
  Part<Toggle> audioButton{this, "audioButton"};
  Part<Toggle> deviceButton{this, "deviceButton"};
  Part<Toggle> accountButton{this, "accountButton"};
  Part<Toggle> faqButton{this, "faqButton"};
  Part<OptionSelectorBoolean> tilePrefab{this, "tilePrefab"};  // for the other kinds, too
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<Grid> grid{this, "grid"};
  Part<GameObject> centerLocator{this, "centerLocator"};
  Part<Label> versionLabel{this, "versionLabel"};

  OptionsLogic::OpenedIn openedIn = OptionsLogic::OpenedIn::MainMenu;
  Ref<ClickListener> clicks;
  std::vector<Ref<GameObject>> contents;                                   // of the tab
  std::vector<Weak<OptionSelector>> skyTrakOptionList, phiZuzuOptionList;  // seen while their device is used
  Ref<TopAccountEntry> account;
};

Ref<TopOptionsPanel> CreateTopOptionsPanel();
