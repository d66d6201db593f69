#pragma once
#include "avatar/wardrobe/ApparelPreview.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/DynamicToggle.h"

class ApparelInventoryGearDetailEntry;
class ApparelInventoryGrid;
class ApparelSetBonusEntry;
class PlayTween;
struct ApparelItem;
struct Player;

// The wardrobe: tabs, a grid with the worn pieces or those of one category, the set bonus, and the card of one piece.
// ApparelInventoryCommand decides what is worn, saved and bought.
class ApparelInventoryPanel final : public BasePanel {
 public:
  ApparelInventoryPanel();
  ~ApparelInventoryPanel() override;

  const Ref<ClickListener> clicks = New<ClickListener>();  // Tiles and cards attach themselves when created.
  Part<Button> unlockApparelButton{this, "unlockApparelButton"};
  Part<Toggle> statsViewToggle{this, "statsViewToggle"}, appearanceViewToggle{this, "appearanceViewToggle"};
  Part<DynamicToggle> statsToggle{this, "statsToggle"};  // the overview's tab
  Part<ApparelPreview> preview{this, "preview"};
  Part<Widget> shirtReference{this, "shirtReference"};  // for the tutorial
  Part<GameObject> newsBesideCard{this, "newsBesideCard"};
  Ref<ApparelInventoryGearDetailEntry> detailViewEntry;
  bool detailedViewPositioned = false;  // the card has faded in

  void Init(std::shared_ptr<const Player> shown);
  void Open();  // call before FadeIn()
  Routine FadeIn();
  Routine FadeOut();
  void LockPanel(bool isLocked);
  void ShowLoader(bool show) { loader->SetActive(show); }

  // The grid, and the tabs that choose what it shows
  Ref<ApparelInventoryGrid> grid;
  const ApparelCategory* CategoryOfTab(const GameObject* tab) const;
  void SwitchToOverview() { ShowGrid(nullptr); }
  void SwitchToCategory(const ApparelCategory& category) { ShowGrid(&category); }
  void ResetBlip(const ApparelCategory& category);
  void Refresh();

  // The two views
  void SwitchToNewView();
  void ShowAppearanceLock();
  Routine FadeOutRightPanel();
  Routine FadeInRightPanel();

  // The card
  void CreateApparelItemsDetailsEntry(const ApparelItem& item);
  Routine FadeItemDetailsIn();
  Routine FadeItemDetailsOut();

 private:
  void Created() override;
  DynamicToggle& TabOf(const ApparelCategory* category) const;
  void ShowGrid(const ApparelCategory* category);
  void ShowView();

  Part<GameObject> content{this, "content"}, loader{this, "figureLoader"};
  PartList<DynamicToggle> categoryToggles{this, "categoryToggles"};  // in the order of `apparelCategories`
  Part<GameObject> apparelLockedSection{this, "apparelLockedSection"};
  Part<GameObject> detailsLocator{this, "apparelItemDetailsLocator"};
  Part<ApparelSetBonusEntry> setBonusEntry{this, "setBonusEntry"};

  Part<PlayTween> playTween{this, "playTween"};
  Value<int> panelOnTweenGroup{this, "panelOnTweenGroup", 200};
  Value<int> itemDetailOnTweenGroup{this, "itemDetailOnTweenGroup", 203};
  Value<int> tabOnTweenGroup{this, "tabOnTweenGroup", 203};
  Value<int> statsEntryFlipTweenGroup{this, "statsEntryFlipTweenGroup", 255};

  std::shared_ptr<const Player> player;
  bool mainPanelOut = false;
};

Ref<ApparelInventoryPanel> CreateApparelInventoryPanel();
