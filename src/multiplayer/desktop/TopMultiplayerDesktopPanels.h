/*
 * Declares the panels that the desktop's multiplayer commands show. A command creates a panel with
 * one of the functions at the end, calls its Init if it has one, and waits on the listener from
 * CreateClickListener. It then compares the clicked object with the panel's public buttons, or
 * looks for the tile it belongs to. Panels only display and read input; results and settings are
 * kept by the commands.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "multiplayer/desktop/TopMultiplayerDesktopGameSettings.h"
#include "play/game/select/CourseSelector.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/ListEntries.h"

class TopMultiPlayerDesktopCourseSelectPanel final : public BasePanel {
 public:
  void Init(const CourseConfig::Course* previous);  // centres the previous course
  Ref<ClickListener> CreateClickListener() const;   // for the tiles that can be played

 private:
  // An unsigned size, like that of the vector it is compared with.
  static constexpr std::size_t kLowestIndexWeWantToCenterOnChild = 3;  // tiles up to this index are visible anyway

  Part<CourseSelector> coursePrefab{this, "coursePrefab"};
  Part<GameObject> courseGrid{this, "courseGrid"};
  // The tiles in the order of the grid. Init adds to them without clearing, so it should run once
  // for each panel.
  std::vector<Ref<CourseSelector>> courses;
};

class TopMultiplayerDesktopRoomSelectPanel final : public BasePanel {
 public:
  // The heading is the plain name of the enum value, not a localized text.
  void Init(TopMenuPlayEntryMode mode) { header->SetText(NameOf(mode)); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, joinButton, createButton); }

  // Going on depends on the other two buttons; this one needs no result of its own, as it means
  // the same as going back.
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> joinButton{this, "joinButton"};
  Part<Button> createButton{this, "createButton"};

 private:
  Part<TextureWidget> gameTexture{this, "gameTexture"};
  Part<Label> header{this, "header"};
};

class TopMultiPlayerDesktopGameSettingsPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(editClubsButton, createOrJoinGameButton); }

  Part<Button> editClubsButton{this, "editClubsButton"};
  Part<Button> createOrJoinGameButton{this, "createOrJoinGameButton"};
  Part<TextureWidget> coursePhoto{this, "coursePhoto"};
  Part<GameObject> courseInformation{this, "courseInformation"};
  Part<Label> selectedMode{this, "selectedMode"};
};

class TopMultiplayerDesktopLobbyPanel final : public BasePanel {};

// Input of the host's stake for each hole.
class TopMultiplayerDesktopWagerPanel final : public BasePanel {
 public:
  // Shows the input section to hosts only; guests still see their credits.
  void Init(const TopMultiplayerDesktopGameSettings& settings);
  // Separate from Init so that the balance can be refreshed without setting up the panel again.
  void UpdateCredits();
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cancelButton, submitButton); }
  // Parses the text anew with each call, so the amounts shown and the stake submitted come from
  // the same input.
  int Wager() const;  // 0 if the text isn't a whole number

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> submitButton{this, "submitButton"};

 private:
  void Created() override;
  // Runs at each change of the input, through a handler added in Created.
  void ShowAmounts();

  Part<GameObject> acceptAgeLimitSection{this, "acceptAgeLimitSection"};
  Part<GameObject> wagerInputSection{this, "wagerInputSection"};
  Part<DescriptionAndValueLineEntry> availableCredits{this, "availableCredits"};
  // These four lines show the stake, nine times the stake, the fee on that, and the sum of the
  // last two.
  Part<DescriptionAndValueLineEntry> perHoleValue{this, "perHoleValue"};
  Part<DescriptionAndValueLineEntry> totalChallengeAmount{this, "totalChallengeAmount"};
  Part<DescriptionAndValueLineEntry> fee{this, "fee"};
  Part<DescriptionAndValueLineEntry> totalCredits{this, "totalCredits"};
  Part<Label> wagerDescription{this, "wagerDescription"};
  Part<TextInput> wagerAmountInput{this, "wagerAmountInput"};
};

// Defined by the PANEL lines in the source file, which also name the templates, so callers need to
// know neither paths nor widths.
Ref<TopMultiPlayerDesktopCourseSelectPanel> CreateTopMultiPlayerDesktopCourseSelectPanel();
Ref<TopMultiplayerDesktopRoomSelectPanel> CreateTopMultiplayerDesktopRoomSelectPanel();
Ref<TopMultiPlayerDesktopGameSettingsPanel> CreateTopMultiPlayerDesktopGameSettingsPanel();
Ref<TopMultiplayerDesktopLobbyPanel> CreateTopMultiplayerDesktopLobbyPanel();
Ref<TopMultiplayerDesktopWagerPanel> CreateTopMultiplayerDesktopWagerPanel();
