#pragma once
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"

// The servers write some values of tournaments by name, in any case, or by number.
template <NamedEnum E>
bool ReadNameOrNumber(const std::string& text, E& value) {
  if (const auto number = FromText<std::int32_t>(text)) {
    value = E(*number);
    return IsDefined(value);
  }
  const auto isMeant = [&](E one) { return EqualsIgnoringCase(TableOf<E>().Text(std::int32_t(one)), text); };
  const auto all = AllOf<E>();
  const auto found = std::ranges::find_if(all, isMeant);
  if (found != all.end()) value = *found;
  return found != all.end();
}
