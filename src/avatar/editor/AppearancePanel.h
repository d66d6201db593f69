#pragma once
#include <memory>

#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct Item;

// The picture of one avatar of the store.
class AvatarEntry final : public TemplateParts {
 public:
  std::shared_ptr<const Item> item;

  void Init(std::shared_ptr<const Item> avatar);

 private:
  void Destroyed() override;

  Part<GUIStreamedTexture> avatarTexture{this, "avatarTexture"};
};

// Holds the row that the player swipes.
struct AppearanceSelectionPanel final : TemplateParts {
  Part<CenterOnChild> centerChild{this, "centerChild"};
};

// Marks the button that activates the appearance feature.
struct AppearanceActivation final : TemplateParts {
  Part<Button> activationButton{this, "activationButton"};
};

// A row of avatars. The one in the middle is selected, and its name is shown.
class AppearancePanel final : public BasePanel {
 public:
  Weak<AvatarEntry> currentAvatar;  // null if the player has no avatars

  void Init(const std::vector<std::shared_ptr<Item>>& avatarList);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cancelButton, saveCloseButton); }

 private:
  void CreateElements(const std::vector<std::shared_ptr<Item>>& avatarList);
  Routine CenterFirstTile();
  void SetAvatarName(GameObject* tile);

  Part<AppearanceSelectionPanel> selectionPanel{this, "selectionPanel"};
  Part<GameObject> avatarEntryPrefab{this, "avatarEntryPrefab"};
  Part<Label> avatarNameLabel{this, "avatarNameLabel"};
  Part<Grid> avatarGrid{this, "avatarGrid"};
  Part<Button> cancelButton{this, "cancelButton"}, saveCloseButton{this, "saveCloseButton"};
  std::vector<Ref<GameObject>> allItems;
};

Ref<AppearancePanel> CreateAppearancePanel();
