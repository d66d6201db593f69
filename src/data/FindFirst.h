#pragma once
#include <algorithm>
#include <vector>

// The first record whose member has the value, or nothing: FindFirst(greens, &Green::name, "Easy")
template <class Record, class Owner, class Member, class Value>
const Record* FindFirst(const std::vector<Record>& records, Member Owner::* member, const Value& value) {
  const auto found = std::ranges::find(records, value, member);
  return found == records.end() ? nullptr : &*found;
}
