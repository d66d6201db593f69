#pragma once
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <span>
#include <utility>

#include "engine/draw/Color.h"
#include "engine/object/Transform.h"
#include "engine/ui/templates/TemplateNode.h"

// Reads an element's attributes. Unreadable values are reported and replaced by the default. `ReportUnknown` reports
// the attributes that were never read, which catches typing errors.
class Attributes {
 public:
  explicit Attributes(const TemplateNode& node) : node(node) {}

  bool Has(std::string_view name) { return Find(name); }
  std::string Text(std::string_view name, std::string missing = {});
  bool Flag(std::string_view name, bool missing = false);       // yes, no
  int Count(std::string_view name, int missing = 0);            // a whole number
  float Number(std::string_view name, float missing = 0);       // not scaled
  float Units(std::string_view name, float missing = 0);        // scaled to the units of the root
  std::vector<float> AllUnits(std::string_view name);           // "8 12"
  std::vector<float> Numbers(std::string_view name);            // "8 12", not scaled
  Vector2 Pair(std::string_view name, const Vector2& missing);  // in units; one number counts for both
  std::optional<Color> FindColor(std::string_view name);        // "gold", "ink-950/86", "#F4B938"
  std::vector<std::string> Words(std::string_view name);

  template <class T>
  T Choice(std::string_view name, T missing, std::initializer_list<std::pair<std::string_view, T>> choices) {
    const std::string* text = Find(name);
    if (!text) return missing;
    for (const auto& [word, choice] : choices) {
      if (word == *text) return choice;
    }
    ReportUnreadable(name, *text);
    return missing;
  }

  void ReportUnreadable(std::string_view name, std::string_view text) const;
  void ReportUnknown() const;

  const TemplateNode& node;

 private:
  const std::string* Find(std::string_view name);
  std::uint64_t asked = 0;
};

std::vector<std::string> SplitWords(std::string_view text);
std::optional<float> ReadNumber(std::string_view text);
