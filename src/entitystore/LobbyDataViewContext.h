#pragma once
#include <unordered_map>

#include "entitystore/LobbyData.h"

// A query of no parameter.
struct NoParameter {
  friend bool operator==(NoParameter, NoParameter) = default;
};

template <class Row, class Parameter>
class Query;

// How one reader sees a model: what it has asked, with the answers, so that a question is worked out again only after
// a change that concerns it. Each controller has a context of its own; the queries are declared once for all.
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

// The contexts that have been entered. Queries that are given none run in the one on top.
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
