#pragma once
#include "net/transport/WireValues.h"

// Name-value pairs, sent in the order in which they were added.
using NamedValues = std::vector<std::pair<std::string, std::string>>;

// The parameters of a game-server operation: flags are "1" or "0", enumerations their numbers.
class RequestParameters : public WireValues {
 public:
  RequestParameters() : WireValues({"1", "0", false}) {}

  using WireValues::Add;
  void Add(std::string_view name, const RequestParameters& nested);  // a list inside one value

  // "a":"1","b":"x" with texts escaped so that no value can end its quotes or the section around the list.
  std::string EncodeGameServer() const;
  std::string EncodeCallRouter() const;  // a=1&b=x, not escaped
};
