/*
 * Turns a list of moves between named locations into offsets from the start, and tweens objects to
 * them. Init must run first: it completes the list and fills `places`, on which the other methods
 * rely. The current location of an object isn't kept here, so the caller passes it to Begin and
 * remembers the one returned.
 */
#include "ui/tweens/TweenPositionToLocation.h"

#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/Attributes.h"

using Location = TweenPositionToLocation::Location;

bool ReadTemplateValue(const std::string& text, TweenPositionToLocation::Positions& into) {
  const auto words = SplitWords(text);
  // Each move takes three words. An empty text is valid and gives no moves.
  if (words.size() % 3 != 0) return false;
  into.clear();
  for (std::size_t i = 0; i < words.size(); i += 3) {
    const auto from = FindEnum<Location>(words[i]), to = FindEnum<Location>(words[i + 1]);
    const auto distance = ReadNumber(words[i + 2]);
    if (!from || !to || !distance) return false;
    into.push_back({*from, *to, *distance});
  }
  return true;
}

void TweenPositionToLocation::Created() { Init(); }
void TweenPositionToLocation::Init() {
  Positions ways = positions;
  for (const Position& way : *positions) {
    const auto leadsBack = [&](const Position& other) { return other.curLocation == way.toLocation; };
    // "Left Right 80" gets the return move "Right Left -80". If some move already leaves Right,
    // even to a third location, nothing is added.
    if (std::ranges::none_of(ways, leadsBack)) ways.push_back({way.toLocation, way.curLocation, -way.toPosition});
  }
  positions = ways;
  places = {{StartLocation(), Vector2(0)}};
  // With "Left Right 80 Right Up 50", Left is at (0, 0), Right at (80, 0) and Up at (80, 50). As
  // many rounds as there are moves are enough for any order of the list. try_emplace keeps the
  // first offset found, so return moves can't shift a place.
  for (std::size_t i = 0; i < ways.size(); ++i) {  // each round reaches the places one step further
    for (const Position& way : ways) {
      const auto from = places.find(way.curLocation);
      if (from == places.end()) continue;
      const bool sideways = way.toLocation == Location::Left || way.toLocation == Location::Right;
      const Vector2 by = sideways ? Vector2(way.toPosition, 0) : Vector2(0, way.toPosition);
      places.try_emplace(way.toLocation, from->second + by);
    }
  }
}

Location TweenPositionToLocation::StartLocation() const {
  return (*positions).empty() ? Location::None : (*positions).front().curLocation;
}
Vector2 TweenPositionToLocation::PlaceOf(Location location) const {
  const auto found = places.find(location);
  return found == places.end() ? Vector2(0) : found->second;
}
Location TweenPositionToLocation::Nearest(const Vector2& place) const {
  const auto distance = [&](const auto& entry) { return glm::distance(entry.second, place); };
  // Once Init has run, `places` holds at least the start, so there is an element to return.
  return std::ranges::min_element(places, {}, distance)->first;
}

Location TweenPositionToLocation::Begin(GameObject* object, TweenType type, Location location) const {
  if (type == TweenType::Click) {
    // The first listed move that leaves the location decides. Without one, the object goes to the
    // place of its present location.
    const auto next = std::ranges::find(*positions, location, &Position::curLocation);
    if (next != (*positions).end()) location = next->toLocation;
  }
  TweenPosition::BeginAside(object, type == TweenType::Click ? clickTweenDuration : dragTweenDuration,
                            PlaceOf(location));
  return location;
}
