#pragma once
#include <unordered_map>

#include "entitystore/LobbyData.h"

struct NoParameter {
  friend bool operator==(NoParameter, NoParameter) = default;
};

template <class Row, class Parameter>
class Query;

// Caches the results of queries on a model, so that a query only runs again after a change that concerns it. Each
// controller has its own context; the queries are shared.
class LobbyDataViewContext {
 public:
  explicit LobbyDataViewContext(const LobbyModelBase& model) : model(model) {}
  LobbyDataViewContext(const LobbyDataViewContext&) = delete;
  LobbyDataViewContext& operator=(const LobbyDataViewContext&) = delete;

  const LobbyModelBase& model;

 private:
  template <class Row, class Parameter>
  friend class Query;

  struct Answers {  // of one query, for all parameters
    virtual ~Answers() = default;
  };
  std::unordered_map<const void*, std::unique_ptr<Answers>> answers;
};

// The stack of entered contexts. A query that is called without a context uses the one on top.
namespace LobbyDataViewContextManager {
void Push(LobbyDataViewContext& context);
void Pop();
LobbyDataViewContext& Peek();
}  // namespace LobbyDataViewContextManager

// Enters a context until the end of the scope.
class [[nodiscard]] LobbyDataViewContextBlock {
 public:
  explicit LobbyDataViewContextBlock(LobbyDataViewContext& context) { LobbyDataViewContextManager::Push(context); }
  LobbyDataViewContextBlock(const LobbyDataViewContextBlock&) = delete;
  ~LobbyDataViewContextBlock() { LobbyDataViewContextManager::Pop(); }
};
