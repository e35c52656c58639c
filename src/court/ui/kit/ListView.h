// The one list of the court's dialogs. It reads and makes only the rows in view, so its length costs next to nothing.
//
//     <Use template="CourtList" id="list" cell="ItemViewHistory" pitch="96" size="860 1000"/>
//
//     list->Show<ItemViewCity>(EmpCity::GetCitys(1));                                   // rows that are at hand
//     list->Query<ItemViewHistory, HallHistory>("HallHistory", "history_id");           // a table that grows
//     list->Query<ItemViewMessage, HallMessage>("HallMessage WHERE status < ?", "message_id", 0);
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "empire/Db.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// A cell is made from its template when its row comes into view and destroyed when it leaves, so whatever has to
// outlast scrolling belongs to the row, not to the cell.
class ListView : public Component {
public:
    // Puts the row of this number into a new cell.
    using Loader = std::function<void(const Ref<Object> &cell, int index)>;

    // Replaces all rows. The list stays where it was scrolled to, as far as it still reaches.
    void Fill(int rows, Loader loader);
    // Replaces all rows with cells of several kinds, all of one height: `templateOf` names the template of each row.
    void Fill(int rows, std::function<std::string(int index)> templateOf, Loader loader);
    // Lists rows that are at hand; each goes to `LoadData` of its cell.
    template <class Cell, class Record> void Show(std::vector<Record> rows);
    // Lists a table, with a WHERE if wanted, in an order; the values are those of its question marks.
    template <class Cell, class Record, class... Values>
    void Query(const std::string &from, const std::string &order, Values... values);
    // Makes the list longer or shorter and keeps the cells that stand.
    void SetCount(int rows);
    // Gives the cell of one row more height, or with -1 none. For lists of one column; fill the list after it.
    void Unfold(int index, float moreHeight);
    // The number of rows, in view or not.
    int Count() const { return count; }
    // Scrolls to the first row.
    void ToTop();
    // Scrolls to the last row.
    void ToEnd();
    // The cells that exist now, from the top down.
    std::vector<Ref<Object>> Cells() const;
    // Follows the scrolling.
    void LateFrame() override;

    // The template of a cell. It keeps its own size and stands at the top of its line, in the middle of its column.
    std::string cell;
    // From one line of cells to the next.
    float pitch = 100;
    int columns = 1;
    Ref<Rect> rows;
    // Shown while there is no row.
    Ref<Object> emptyHint;
    // Fills the room below a short list.
    Ref<Rect> landscape;

    FIELDS(cell, pitch, columns, rows, emptyHint, landscape)

private:
    // Makes the cells that have come into view and destroys those that have left it.
    void Follow();
    // Makes, places and loads the cell of a row.
    void MakeCell(int index);

    int count = 0, unfolded = -1;
    float unfoldedBy = 0;
    Loader load;
    std::function<std::string(int index)> cellOf;
    std::map<int, Ref<Object>> cells;
};

template <class Cell, class Record> void ListView::Show(std::vector<Record> records) {
    const int size = int(records.size());
    Fill(size, [records = std::move(records)](const Ref<Object> &made, int index) {
        made->Get<Cell>()->LoadData(records[size_t(index)]);
    });
}

template <class Cell, class Record, class... Values>
void ListView::Query(const std::string &from, const std::string &order, Values... values) {
    constexpr int PageSize = 32;
    const std::string select = "SELECT * FROM " + from + " ORDER BY " + order + " LIMIT ? OFFSET ?";
    Fill(int(Db().Int("SELECT count(*) FROM " + from, values...)),
         [=, first = -1, page = std::vector<Record>()](const Ref<Object> &made, int index) mutable {
             if (first != index - index % PageSize) {
                 first = index - index % PageSize;
                 page = Db().List<Record>(select, values..., PageSize, first);
             }
             // Rows can have left the table since they were counted.
             if (index - first < int(page.size())) made->Get<Cell>()->LoadData(page[size_t(index - first)]);
             else made->SetActive(false);
         });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
