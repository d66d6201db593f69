/*
 * Computes the rows of a query through a chain of steps that starts at a component table. An
 * update is asked of the last step and passes back to the table; rows are then recomputed on the
 * way forward, where the input has changed. The steps are const and shared by contexts, so what
 * changes lies in a chain of states that mirrors them. Some steps keep pointers into an earlier
 * list, so their rows must not be read after that source has changed without an update.
 */
#pragma once
#include <algorithm>

#include "entitystore/LobbyDataViewContext.h"

// The steps that queries consist of. Each step refers to the previous one, and keeps its results in a `StepState` of
// the context.

struct StepState {
  virtual ~StepState() = default;
};

// The rows that a step returns: a list, or selected rows of an earlier list.
template <class Row>
class RowView {
 public:
  RowView(const std::vector<Row>& list) : first(list.data()), count(list.size()) {}
  RowView(const std::vector<const Row*>& chosen) : chosen(chosen.data()), count(chosen.size()) {}

  template <class Visit>
  void ForEach(Visit visit) const {
    // An empty `chosen` may have a null pointer; then the other loop runs from null to null and
    // visits nothing.
    if (chosen) {
      for (const Row* const* row = chosen; row != chosen + count; ++row) visit(**row);
    } else {
      for (const Row* row = first; row != first + count; ++row) visit(*row);
    }
  }
  void CopyTo(std::vector<Row>& copy) const {
    copy.clear();
    copy.reserve(count);
    ForEach([&](const Row& row) { copy.push_back(row); });
  }

 private:
  const Row* first = nullptr;
  const Row* const* chosen = nullptr;
  std::size_t count;
};

// Call `NewState` once, `Update` before each use, and `Rows` only after it, with the same state.
// After an exception the state must be dropped, because earlier steps may have noted their input
// as seen already; `Query::Run` does so.
template <class Row, class Parameter>
class QueryStep {
 public:
  virtual ~QueryStep() = default;
  virtual std::unique_ptr<StepState> NewState() const = 0;
  // Updates the step's rows if their input has changed, or always if `anew` is true. Returns whether they were updated.
  virtual bool Update(LobbyDataViewContext& context, const Parameter& parameter, StepState& state, bool anew) const = 0;
  virtual RowView<Row> Rows(const LobbyDataViewContext& context, const StepState& state) const = 0;
  virtual const std::vector<Row>* FindList(const StepState&) const { return nullptr; }  // null: no list of its own
};

// Functions of a query may leave out the parameter.
template <class Function, class Row, class Parameter>
decltype(auto) Ask(const Function& function, const Row& row, const Parameter& parameter) {
  // A function that accepts both forms gets the parameter.
  if constexpr (std::is_invocable_v<const Function&, const Row&, const Parameter&>) {
    return function(row, parameter);
  } else {
    return function(row);
  }
}

struct EntityOfRow {
  template <class Row>
  LobbyEntity operator()(const Row& row) const {
    return row.lobbyEntity;
  }
};

// A mark that is never called: `InStep` tests for this type and passes its own parameter on.
struct TheSameParameter {};

// Has no rows of its own, but shows those of the table. Relies on the table's version changing
// whenever its rows do, since later steps hold pointers to them.
template <class T, class Parameter>
class TableStep final : public QueryStep<LobbySelectResult<T>, Parameter> {
 public:
  std::unique_ptr<StepState> NewState() const override { return std::make_unique<State>(); }
  bool Update(LobbyDataViewContext& context, const Parameter&, StepState& state, bool anew) const override {
    auto& mine = static_cast<State&>(state);
    const std::uint32_t version = context.model.Table<T>().Version();
    // Without `hasRun`, a table with version 0 would seem to have been read already.
    const bool isCurrent = mine.hasRun && mine.tableVersion == version;
    mine.hasRun = true;
    mine.tableVersion = version;
    return anew || !isCurrent;
  }
  RowView<LobbySelectResult<T>> Rows(const LobbyDataViewContext& context, const StepState&) const override {
    return context.model.Table<T>().Rows();
  }

 private:
  struct State : StepState {
    bool hasRun = false;
    std::uint32_t tableVersion = 0;
  };
};

// A step that works on the rows of a previous one.
template <class In, class Out, class Parameter>
class FollowingStep : public QueryStep<Out, Parameter> {
 public:
  using Before = std::shared_ptr<const QueryStep<In, Parameter>>;
  explicit FollowingStep(Before before) : before(std::move(before)) {}

 protected:
  struct State : StepState {
    std::unique_ptr<StepState> before;
  };
  // Makes the states of the whole chain, each owning the one before. For a table, `Where` and
  // `Sort`, the sort's state holds the filter's, which holds the table's.
  template <class Mine>
  std::unique_ptr<StepState> NewStateOf() const {
    auto state = std::make_unique<Mine>();
    state->before = before->NewState();
    return state;
  }

  const Before before;
};

// A step that selects rows, or sorts them.
template <class Row, class Parameter>
class ChoosingStep : public FollowingStep<Row, Row, Parameter> {
 public:
  using FollowingStep<Row, Row, Parameter>::FollowingStep;

  std::unique_ptr<StepState> NewState() const override { return this->template NewStateOf<Chosen>(); }
  // The parameter is not compared with that of the last run: a cached state belongs to one
  // parameter value, and uncached queries pass `anew`.
  bool Update(LobbyDataViewContext& context, const Parameter& parameter, StepState& state, bool anew) const override {
    auto& mine = static_cast<Chosen&>(state);
    // Without new input the old pointers still hold, because the earlier list was not touched.
    if (!this->before->Update(context, parameter, *mine.before, anew)) return false;
    mine.rows.clear();
    Choose(this->before->Rows(context, *mine.before), parameter, mine.rows);
    return true;
  }
  RowView<Row> Rows(const LobbyDataViewContext&, const StepState& state) const override {
    return static_cast<const Chosen&>(state).rows;
  }

 protected:
  struct Chosen : FollowingStep<Row, Row, Parameter>::State {
    std::vector<const Row*> rows;
  };
  virtual void Choose(RowView<Row> from, const Parameter& parameter, std::vector<const Row*>& rows) const = 0;
};

template <class Row, class Parameter, class Predicate>
class WhereStep final : public ChoosingStep<Row, Parameter> {
 public:
  WhereStep(typename WhereStep::Before before, Predicate predicate)
      : ChoosingStep<Row, Parameter>(std::move(before)), predicate(std::move(predicate)) {}

 private:
  void Choose(RowView<Row> from, const Parameter& parameter, std::vector<const Row*>& rows) const override {
    from.ForEach([&](const Row& row) {
      if (Ask(predicate, row, parameter)) rows.push_back(&row);
    });
  }
  const Predicate predicate;
};

template <class Row, class Parameter, class Less>
class SortStep final : public ChoosingStep<Row, Parameter> {
 public:
  SortStep(typename SortStep::Before before, Less less)
      : ChoosingStep<Row, Parameter>(std::move(before)), less(std::move(less)) {}

 private:
  void Choose(RowView<Row> from, const Parameter&, std::vector<const Row*>& rows) const override {
    from.ForEach([&](const Row& row) { rows.push_back(&row); });
    // Moves only the pointers. The sort is not stable, so rows that `less` treats as equal may
    // come in either order, and `less` must be a strict weak ordering.
    std::ranges::sort(rows, [this](const Row* a, const Row* b) { return less(*a, *b); });
  }
  const Less less;
};

// Makes new values, so it needs a list of its own. Later steps may point into it, which works
// because they read it when it is complete.
template <class Row, class Result, class Parameter, class Function>
class SelectStep final : public FollowingStep<Row, Result, Parameter> {
 public:
  SelectStep(typename SelectStep::Before before, Function function)
      : FollowingStep<Row, Result, Parameter>(std::move(before)), function(std::move(function)) {}

  std::unique_ptr<StepState> NewState() const override { return this->template NewStateOf<Made>(); }
  bool Update(LobbyDataViewContext& context, const Parameter& parameter, StepState& state, bool anew) const override {
    auto& mine = static_cast<Made&>(state);
    if (!this->before->Update(context, parameter, *mine.before, anew)) return false;
    mine.rows.clear();
    this->before->Rows(context, *mine.before).ForEach([&](const Row& row) {
      mine.rows.push_back(Ask(function, row, parameter));
    });
    return true;
  }
  RowView<Result> Rows(const LobbyDataViewContext&, const StepState& state) const override {
    return static_cast<const Made&>(state).rows;
  }
  // Lets the query return this list itself instead of a copy.
  const std::vector<Result>* FindList(const StepState& state) const override {
    return &static_cast<const Made&>(state).rows;
  }

 private:
  struct Made : FollowingStep<Row, Result, Parameter>::State {
    std::vector<Result> rows;
  };
  const Function function;
};

// The entities selected by another query, for a fast lookup by slot.
class EntitySet {
 public:
  // Indexes ids by slot, with 0 for none: id 5 in slot 0 and id 7 in slot 2 give {5, 0, 7}. The
  // vector never shrinks, so old ids must be cleared first.
  void Assign(const std::vector<LobbyEntity>& entities) {
    std::ranges::fill(ids, 0);
    for (const LobbyEntity entity : entities) {
      const auto slot = std::size_t(entity.Handle().index);
      if (slot >= ids.size()) ids.resize(slot + 1);
      ids[slot] = std::max(ids[slot], entity.Handle().id);  // if a slot was reused, only the newest entity exists
    }
  }
  bool Contains(LobbyEntity entity) const {
    const auto slot = std::size_t(entity.Handle().index);
    // An empty handle has id 0 and would otherwise match an unused slot.
    return entity.Handle().id && slot < ids.size() && ids[slot] == entity.Handle().id;
  }

 private:
  std::vector<int> ids;
};

// Filters rows by whether their key entity is in the other query's result. A key without an entity
// is never in it, so `In` drops that row and `NotIn` keeps it.
template <bool isWanted, class Row, class Parameter, class OtherParameter, class Key, class ParameterOf>
class InStep final : public FollowingStep<Row, Row, Parameter> {
 public:
  InStep(typename InStep::Before before, Query<LobbyEntity, OtherParameter> list, Key key, ParameterOf parameterOf)
      : FollowingStep<Row, Row, Parameter>(std::move(before)),
        list(std::move(list)),
        key(std::move(key)),
        parameterOf(std::move(parameterOf)) {}

  std::unique_ptr<StepState> NewState() const override { return this->template NewStateOf<Chosen>(); }
  bool Update(LobbyDataViewContext& context, const Parameter& parameter, StepState& state, bool anew) const override {
    auto& mine = static_cast<Chosen&>(state);
    const bool hasNewRows = this->before->Update(context, parameter, *mine.before, anew);
    // Runs even if the rows are unchanged, since the list can change alone. Its result is cached
    // in the same context under its own key.
    const auto& answer = list.Run(context, OtherParameterOf(parameter));
    // With `anew` the parameter may differ from last time, and equal versions prove nothing: the
    // lists for two values can both be at version 1. A first run counts as new, because the
    // version is then at least 1 and `listVersion` is 0.
    const bool hasNewList = anew || mine.listVersion != answer.version;
    if (!hasNewRows && !hasNewList) return false;
    if (hasNewList) mine.entities.Assign(answer.List());
    mine.listVersion = answer.version;
    mine.rows.clear();
    this->before->Rows(context, *mine.before).ForEach([&](const Row& row) {
      if (mine.entities.Contains(Ask(key, row, parameter)) == isWanted) mine.rows.push_back(&row);
    });
    return true;
  }
  RowView<Row> Rows(const LobbyDataViewContext&, const StepState& state) const override {
    return static_cast<const Chosen&>(state).rows;
  }

 private:
  struct Chosen : FollowingStep<Row, Row, Parameter>::State {
    std::uint32_t listVersion = 0;
    EntitySet entities;
    std::vector<const Row*> rows;
  };
  OtherParameter OtherParameterOf(const Parameter& parameter) const {
    // `parameterOf` takes precedence. Without it, a list that has no parameter gets none, and any
    // other gets this query's parameter, whose type must convert.
    if constexpr (!std::is_same_v<ParameterOf, TheSameParameter>) {
      return parameterOf(parameter);
    } else if constexpr (std::is_same_v<OtherParameter, NoParameter>) {
      return {};
    } else {
      return parameter;
    }
  }

  const Query<LobbyEntity, OtherParameter> list;
  const Key key;
  const ParameterOf parameterOf;
};

// Joins the lists by copying, with the previous step's rows first. Duplicates stay: 2 rows and 3
// rows give 5, even if some are the same.
template <class Row, class Parameter>
class UnionStep final : public FollowingStep<Row, Row, Parameter> {
 public:
  UnionStep(typename UnionStep::Before before, Query<Row, NoParameter> list)
      : FollowingStep<Row, Row, Parameter>(std::move(before)), list(std::move(list)) {}

  std::unique_ptr<StepState> NewState() const override { return this->template NewStateOf<Made>(); }
  bool Update(LobbyDataViewContext& context, const Parameter& parameter, StepState& state, bool anew) const override {
    auto& mine = static_cast<Made&>(state);
    const bool hasNewRows = this->before->Update(context, parameter, *mine.before, anew);
    const auto& answer = list.Run(context, {});
    // `anew` needs no test here, because it makes the previous step report new rows.
    if (!hasNewRows && mine.listVersion == answer.version) return false;
    mine.listVersion = answer.version;
    this->before->Rows(context, *mine.before).CopyTo(mine.rows);
    mine.rows.insert(mine.rows.end(), answer.List().begin(), answer.List().end());
    return true;
  }
  RowView<Row> Rows(const LobbyDataViewContext&, const StepState& state) const override {
    return static_cast<const Made&>(state).rows;
  }
  const std::vector<Row>* FindList(const StepState& state) const override {
    return &static_cast<const Made&>(state).rows;
  }

 private:
  struct Made : FollowingStep<Row, Row, Parameter>::State {
    std::uint32_t listVersion = 0;
    std::vector<Row> rows;
  };
  const Query<Row, NoParameter> list;
};
