#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

class ChoiceSheet;
class ClickListener;
struct ClubDef;
struct ShotParameters;

// The button of one club.
class ClubSelector final : public TemplateParts {
 public:
  std::shared_ptr<const ClubDef> club;
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<Toggle> checkbox{this, "checkbox"};
};

// The clubs in the bag: a row for each kind, from the longest, and grey where they don't suit the swing type.
class ClubSelectionPanel final : public BasePanel {
 public:
  static int GetGroupNumber(std::string_view clubClass);  // its row: woods, irons, wedges and putter, others

  void Init();
  Ref<ClickListener> CreateClickListener() const;
  void SetToolTip(const ClubDef& club);

  Ref<ChoiceSheet> sheet;  // the layout in use

 private:
  void Destroyed() override;
  void FillGrid();
  void CreateClubEntry(const std::shared_ptr<const ClubDef>& club);
  bool PutterFitsIntoRow() const;
  void PadEmptySpaces();
  std::string NextCellName();
  void OnShotParameterUpdate(const ShotParameters& parameters, int flags);
  void ShowChoice();

  Part<ChoiceSheet> smallerPanel{this, "smallerPanel"}, biggerPanel{this, "biggerPanel"};
  Part<GameObject> closeCollider{this, "closeCollider"};
  Part<ClubSelector> clubSelectionPrefab{this, "clubSelectionPrefab"}, putterPrefab{this, "putterPrefab"};

  std::shared_ptr<ShotParameters> shot;
  std::vector<Ref<ClubSelector>> clubButtons;
  int index = 0;  // of the grid's next cell
};

Ref<ClubSelectionPanel> CreateClubSelectionPanel();
