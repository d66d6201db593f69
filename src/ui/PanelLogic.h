#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DateTime.h"
#include "engine/draw/Color.h"
#include "engine/object/Routine.h"

class BasePanel;
class GameObject;
class Grid;
class Label;
class ScrollView;
class Table;
class Texture;

// Functions that screens and commands share, for panels, lists, labels and pictures.
namespace PanelLogic {
// Panels. Null panels are skipped, so owners need not check whether a panel still exists.
void DestroyPanel(BasePanel* panel);
void SetPanelVisibility(BasePanel* panel, bool isVisible);
void FadeOut(const BasePanel& panel, float seconds);
void FadeIn(const BasePanel& panel, float seconds);
void AddChild(GameObject* parent, GameObject* child);  // centred, without rotation or scaling

// For lists whose content has changed: each routine waits a frame, until the sizes are known.
Routine RepositionTable(Ref<Table> table);
Routine RepositionGrid(Ref<Grid> grid);
Routine CenterOn(Ref<GameObject> list, Ref<GameObject> child);  // the list scrolls freely afterwards
Routine RepositionScrollViewAndShowTopOfView(Ref<Table> table, Ref<ScrollView> scrollView, bool scrollBars);
Routine RepositionScrollViewAndShowTopOfView(Ref<Grid> grid, Ref<ScrollView> scrollView, bool scrollBars);

// Labels
float GetUILabelLengthInPixels(Label& label);
// Shortens a text that doesn't fit and appends `extension`. `lastWordComplete` keeps whole words.
void AbbreviateLabelString(Label& label, bool lastWordComplete, std::string_view extension);
std::string PlacementSuffix(int placement);  // st, nd, rd, th

// Pictures
Ref<Texture> DuplicateTexture(Texture* source);  // a readable one
void TintTexture(Texture& texture, const Color& tintColor);

// Returns the next time, in UTC, with this weekday and hour.
DateTime GetDateTimeClosing(DateTime::Day day, int hourNeeded);
std::string CalculateTimeLeftText();  // until the coin leaderboard is reset: "2D 5H 30M"
}  // namespace PanelLogic
