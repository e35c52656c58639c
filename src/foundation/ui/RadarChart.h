// A spider's web of values: a frame with titles, and one or more filled shapes on it. Distances count in parts of the
// chart's own rectangle, whose middle is (0.5, 0.5); axis 0 points up, the others follow clockwise.
#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

class RadarChartController;
class RadarChartBaseController;
class RadarChartValueController;
class RadarChartValueInfo;

ENUM(RaderChartType, Normal = 0)

// Draws into the mesh of its own element; it becomes dirty when anything about the chart changes.
class RadarChartGraphic : public Component {
public:
    // Has the mesh drawn anew at the end of the frame.
    void SetVerticesDirty() { dirty = true; }
    void Enabled() override { dirty = true; }
    // Draws it, if it is dirty.
    void LateFrame() override;
    Ref<Mesh> mesh;

protected:
    // Fills the mesh.
    virtual void Populate() = 0;
    // From parts of the rectangle to a place in it.
    Vec2 CreatePos(Vec2 part) const;
    // Adds a corner at such a place.
    void AddVertex(Vec2 part);

private:
    bool dirty = true;
};

// The frame, the inner rings and the axes.
class RadarChartBase : public RadarChartGraphic {
public:
    // Follows a change of the chart's settings.
    void SetParameters() { SetVerticesDirty(); }
    // Finds its chart.
    void Enabled() override;
    // Where the titles and values of the axes stand.
    std::vector<Vec2> GetVerticesPosition() const;

    Ref<RadarChartController> _chartController;

    FIELDS(mesh, _chartController)

protected:
    // Draws frame, axes and rings.
    void Populate() override;

private:
    // Draws the ring of a value.
    void DrawRing(float level);
    // Draws the axes up to a value.
    void DrawAxes(float level);
};

// The titles.
class RadarChartBaseInfo : public Component {
public:
    // Makes a label for each axis.
    void SetupLabels(const std::vector<std::string> &labels);
    // Writes the titles into them.
    void UpdateLabels();
    // Changes one title.
    void UpdateText(int index, const std::string &text);
    // Destroys the labels.
    void ClearLabels();

    Ref<RadarChartBaseController> _baseController;
    Ref<Object> _root;
    Ref<Object> _label;
    Vec2 _offset{0, 15};
    std::vector<std::string> _data;

    FIELDS(_baseController, _root, _label, _offset, _data)

private:
    std::vector<Ref<Rect>> m_labelList;
};

class RadarChartBaseController : public Component {
public:
    // Draws the frame anew, with these titles.
    void UpdateGraph(const std::vector<std::string> &labels);

    Ref<RadarChartBase> _base;
    Ref<RadarChartBaseInfo> _baseInfo;

    FIELDS(_base, _baseInfo)
};

// The filled shape of one set of values.
class RadarChartValueDisplay : public RadarChartGraphic {
public:
    // Follows a change of the chart or of the values.
    void SetParameters();

    Ref<RadarChartValueController> _valueController;

    FIELDS(mesh, _valueController)

protected:
    // Draws the shape, if there is a value for every axis.
    void Populate() override;

private:
    int m_verticesCount = 5;
};

// The values of one set, from 0 to 1, and their labels.
class RadarChartValueInfo : public Component {
public:
    // Sets a value and its label.
    void UpdateValue(int index, float value);
    // Keeps one value and one label for each axis.
    void UpdateLabels();
    // The label of an axis, or nothing.
    Ref<Rect> GetLabel(int index) const;
    // Destroys the labels.
    void ClearLabels();
    // Makes them anew.
    void ResetLabels();

    void Enabled() override { ResetLabels(); }
    void Disabled() override { ClearLabels(); }
    // Has the shape drawn once, on the first frame.
    void Frame() override;

    Ref<RadarChartValueController> _valueController;
    Ref<RadarChartValueDisplay> _displayController;
    Ref<Object> _root;
    Ref<Object> _label;
    Vec2 _offset;
    std::vector<float> _data;
    float _defaultValue = 0.5f;

    FIELDS(_valueController, _displayController, _root, _label, _offset, _data, _defaultValue)

private:
    std::vector<Ref<Rect>> m_labelList;
    bool m_shouldUpdate = true;
};

class RadarChartValueController : public Component {
public:
    // Brings labels and shape up to date.
    void UpdateGraphic();
    // Finds its chart.
    void Enabled() override;

    Ref<RadarChartController> _chartController;
    Ref<RadarChartValueDisplay> _value;
    Ref<RadarChartValueInfo> _valueInfo;

    FIELDS(_chartController, _value, _valueInfo)
};

// The whole chart. Call Init once; then write each value into the `_data` of a set's info, call its UpdateValue, and
// at the end SetParameters of the set's display.
class RadarChartController : public Component {
public:
    // Draws the frame with its titles and adds a set of values.
    void Init(const std::vector<std::string> &labels);
    // Adds a set of values.
    void SetupValueList();
    // Brings all sets up to date.
    void UpdateValueList();
    // Brings one up to date.
    void UpdateValueList(int index);
    // The point at a distance on an axis, in parts of the rectangle.
    static Vec2 OnAxis(int axis, int axes, float distance, float turn = 0);

    std::vector<Ref<Object>> _valueList;
    Ref<RadarChartBaseController> _baseController;
    Ref<Object> _valueListRoot;
    Ref<Object> _valuePrefab;
    int _verticesCount = 1;
    float _radius = 2.5f, _innerGridInterval = 0.2f, _lineWidth = 0.02f, _maxDisplayValue = 1;

    FIELDS(_valueList, _baseController, _valueListRoot, _valuePrefab, _verticesCount, _radius, _innerGridInterval,
           _lineWidth, _maxDisplayValue)
};

// Shows a chart with fixed values.
class TestUIController : public Component {
public:
    // Sets the chart up.
    void FirstFrame() override;
    // Shows the values.
    void OnAxisValueUpdate();
    // Destroys all children of an object.
    static void DestroyChildren(const Ref<Object> &parent);

    Ref<RadarChartController> chart;
    std::vector<std::string> titles{"文明", "清廉", "防御", "武力", "探险", "生产"};
    std::vector<float> values{0.2f, 0.15f, 0, 0, 0, 0.5f};

    FIELDS(chart, titles, values)
    METHODS(OnAxisValueUpdate)
};

// Controls beside the demo chart that tell it of changes.
class ChartSideValueController : public Component {
public:
    // Has the chart show its values again.
    void OnValueChange();
    METHODS(OnValueChange)
};
class ChartSideTitleController : public Component {
public:
    void OnValueChange() {}
    METHODS(OnValueChange)
};

}  // namespace Orvane::Game::Lumbrell
