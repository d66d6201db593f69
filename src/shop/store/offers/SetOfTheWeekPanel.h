#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ItemWrapper.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ClubAttributesEntry;
class TopShopItemCoreEntry;
class TopShopItemVariationsEntry;

// The list of the clubs in a tournament's set, with the pictures and statistics of the selected club beside it.
class SetOfTheWeekPanel final : public BasePanel {
 public:
  // One row of the list, which is its button.
  class ClubSelection final : public TemplateParts {
   public:
    void Init(const std::shared_ptr<Item>& club);
    void ShowChosen(bool isChosen) { chosenMark->SetActive(isChosen); }
    static std::string GetClubType(std::string_view letter);

    std::shared_ptr<Item> clubItem;
    std::shared_ptr<ItemWrapper> itemWrapper;  // null until the club has been selected

   private:
    void Destroyed() override;

    Part<Label> clubLabel{this, "clubLabel"};
    Part<Label> clubLetterLabel{this, "clubLetterLabel"};
    Part<TextureWidget> clubIconTexture{this, "clubIconTexture"};
    Part<GameObject> chosenMark{this, "chosenMark"};
  };

  void Init(const ItemList& itemList);
  Ref<ClickListener> CreateClickListener() const;  // includes the thumbnails of the selected club
  void SetCurrentSelection(ClubSelection& slot, const std::shared_ptr<ItemWrapper>& wrapper);
  void ChangeVariation(const TopShopItemVariationsEntry& entry);
  Routine AnimatePanelIn();
  Routine AnimatePanelOut();

  std::vector<Ref<ClubSelection>> clubSelection;
  Part<Button> closeButton{this, "closeButton"};

 private:
  Part<GameObject> clubList{this, "clubList"};
  Part<GameObject> clubSelectionPrefab{this, "clubSelectionPrefab"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<GameObject> clubImagesLocator{this, "clubImagesLocator"};
  Part<GameObject> clubEntryLocator{this, "clubEntryLocator"};
  Part<PlayTween> playTween{this, "playTween"};
  Ref<TopShopItemCoreEntry> currentImages;
  Ref<ClubAttributesEntry> currentEntry;
  const Ref<ClickListener> clickListener = New<ClickListener>();
};

Ref<SetOfTheWeekPanel> CreateSetOfTheWeekPanel();
