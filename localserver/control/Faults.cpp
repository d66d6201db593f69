#include "Faults.h"

#include <algorithm>
#include <array>
#include <cstdlib>

namespace localserver {

std::optional<FaultKind> FindFaultKind(std::string_view name) {
  static constexpr std::array<std::pair<std::string_view, FaultKind>, 12> names = {{
      {"delay", FaultKind::Delay},
      {"hold", FaultKind::Hold},
      {"drop", FaultKind::Drop},
      {"short", FaultKind::Short},
      {"damage", FaultKind::Damage},
      {"status", FaultKind::Status},
      {"redirect", FaultKind::Redirect},
      {"errorCode", FaultKind::ErrorCode},
      {"apiError", FaultKind::ApiError},
      {"kick", FaultKind::Kick},
      {"expireSession", FaultKind::ExpireSession},
      {"reply", FaultKind::Reply},
  }};
  const auto found = std::find_if(names.begin(), names.end(), [&](const auto& entry) { return entry.first == name; });
  return found == names.end() ? std::nullopt : std::optional(found->second);
}

bool Fault::Hits(FaultKind wanted, const std::string& called) const {
  return kind == wanted && (operation.empty() || operation == called);
}

void Faults::Add(Fault fault) { faults.push_back(std::move(fault)); }

void Faults::Clear() {
  Release();
  faults.clear();
  offline = false;
}

void Faults::Release() {
  std::erase_if(faults, [](const Fault& fault) { return fault.kind == FaultKind::Hold; });
  release.set_value();
  release = {};
  released = release.get_future();
}

std::optional<std::string> Faults::Take(FaultKind kind, const std::string& operation) {
  const auto found = std::ranges::find_if(faults, [&](const Fault& fault) { return fault.Hits(kind, operation); });
  if (found == faults.end()) return std::nullopt;
  const std::string value = found->value;
  if (found->times == 1) {
    faults.erase(found);
  } else if (found->times > 1) {
    --found->times;
  }
  return value;
}

bool Faults::Refuses(const std::string& operation) const {
  const auto next =
      std::ranges::find_if(faults, [&](const Fault& fault) { return fault.Hits(FaultKind::Status, operation); });
  return next != faults.end() && next->value.starts_with('4');
}

void Faults::Apply(const std::string& operation, Reply& reply) {
  if (const auto milliseconds = Take(FaultKind::Delay, operation))
    reply.delayMilliseconds = std::atoi(milliseconds->c_str());
  if (Take(FaultKind::Hold, operation)) reply.release = released;
  if (const auto body = Take(FaultKind::Reply, operation)) {
    reply.status = 200;
    reply.body = *body;
  }
  if (const auto status = Take(FaultKind::Status, operation)) {
    reply.status = std::atoi(status->c_str());
    reply.body.clear();
  }
  if (const auto address = Take(FaultKind::Redirect, operation)) {
    reply.status = 302;
    reply.headers.emplace_back("Location", *address);
  }
  if (Take(FaultKind::Drop, operation)) reply.delivery = Delivery::Dropped;
  if (Take(FaultKind::Short, operation)) reply.delivery = Delivery::Short;
  if (Take(FaultKind::Damage, operation)) reply.delivery = Delivery::Damaged;
}

}  // namespace localserver
