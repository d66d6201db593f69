/*
 * Builds a duration text from the chosen units, skipping those that are zero; if all are zero, the
 * text is empty.
 */
#include "core/text/TimeSpanString.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"

std::string TimeSpanString::ToString(TimeSpan span) const {
  struct Entry {
    TimeUnit unit;
    int amount;
    const char* name;
  };
  // This list sets the order of the units, whatever the order in usedUnits.
  std::vector<Entry> entries{{TimeUnit::Days, span.Days(), "Day"},
                             {TimeUnit::Hours, span.Hours(), "Hour"},
                             {TimeUnit::Minutes, span.Minutes(), "Minute"},
                             {TimeUnit::Seconds, span.Seconds(), "Second"}};
  // Amounts of unused units are not carried over: a day and five hours with just Hours gives 5.
  std::erase_if(entries, [&](const Entry& entry) { return std::ranges::count(usedUnits, entry.unit) == 0; });
  const bool isAbbreviated = std::ranges::none_of(entries, [](const Entry& entry) { return entry.amount == 0; });

  std::string text;
  for (const auto& [unit, amount, name] : entries) {
    if (amount == 0) continue;
    // Only the long form distinguishes one from many.
    const char* form = isAbbreviated ? ".Abbreviated" : amount == 1 ? "" : "s";
    if (!text.empty()) text += ' ';
    text += StringTable::GetExpandedString("TimeSpan." + std::string(name) + form, {{"Amount", ToText(amount)}});
  }
  return text;
}
