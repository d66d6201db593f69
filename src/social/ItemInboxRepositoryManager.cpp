#include "social/ItemInboxRepositoryManager.h"

#include "core/NotBuilt.h"
#include "net/transport/ClientSession.h"
#include "social/ItemInboxRepositoryData.h"

namespace ItemInboxRepositoryManager {
void Create() { NotBuilt("the content of the item inbox"); }

void UpdateCount(const std::string& userId, std::int32_t count) {
  auto& data = ClientSession::Instance().itemInboxRepositoryData;
  if (!data) data = std::make_shared<ItemInboxRepositoryData>();
  data->count = count;
  CountUpdated->Raise(userId, count);
}
std::int32_t GetInboxMailCount() {
  const auto& data = ClientSession::Instance().itemInboxRepositoryData;
  return data ? data->count : 0;
}
}  // namespace ItemInboxRepositoryManager
